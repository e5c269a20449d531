#include "ui/CoinSplash.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"

DEFINE_COMPONENT(CoinSplash)

void CoinSplash::Aloita(const RewardHolder& reward, Vector2, int, bool) {
    UNBUILT;
    DataControl::Inventory().AddReward(reward);
}

void CoinSplash::Aloita(const std::vector<RewardHolder>& rewards, Vector2 keskipisteViewport, int count, bool generic) {
    for (const RewardHolder& reward : rewards) Aloita(reward, keskipisteViewport, count, generic);
}

void CoinSplash::AloitaWorld(const RewardHolder& reward, Vector2, int count, bool generic) {
    UNBUILT;
    Aloita(reward, {}, count, generic);
}

void CoinSplash::AloitaWorld(const std::vector<RewardHolder>& rewards, Vector2 worldPos, int count, bool generic) {
    for (const RewardHolder& reward : rewards) AloitaWorld(reward, worldPos, count, generic);
}

void CoinSplash::StartSplash(SplashType, const BigDouble&, Vector2, int, std::function<void()> onFinish) {
    UNBUILT;
    if (onFinish) onFinish();
}

void CoinSplash::StartGeneric(const RewardHolder& reward, float, float) {
    UNBUILT;
    DataControl::Inventory().AddReward(reward);
}

void CoinSplash::AloitaAnim2World(int, const BigDouble& rahamaara, Vector2) {
    UNBUILT;
    DataControl::Inventory().AddCoins(rahamaara);
}

void CoinSplash::CreditPending() {
    UNBUILT;
}
