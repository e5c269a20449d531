#include "ui/CoinSplash.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"

void CoinSplash::Aloita(const RewardHolder& reward, Vector2) {
    UNBUILT;
    DataControl::Inventory().AddReward(reward);
}

void CoinSplash::AloitaAnim2World(int, const BigDouble& rahamaara, Vector2) {
    UNBUILT;
    DataControl::Inventory().AddCoins(rahamaara);
}
