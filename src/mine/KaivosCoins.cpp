// Coins and gold that lie before the mine.

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "economy/UpgradeControl.h"
#include "events/mine/GoldBarWorldObj.h"
#include "foundation/lists/RandomPicks.h"
#include "foundation/objects/Pool.h"
#include "mine/IMineCollectable.h"
#include "mine/Kaivos.h"
#include "mine/MineRewardSpawnSetup.h"
#include "mine/world/MineCartExplosives.h"
#include "mine/world/ResurssiWorldBoostObj.h"
#include "mine/world/ResurssiWorldObj.h"
#include "progression/cards/CardNotices.h"
#include "tasks/tutorial/TutorialControl.h"

namespace {
// What lies closer to what the player takes comes along.
constexpr float COLLECT_RADIUS = 1.5f;
constexpr int MOST_GOLD_BARS = 5;
const Template<GoldBarWorldObj> goldBar("events/mine/GoldBar");
}  // namespace

void Kaivos::SpawnCoinObj(Vector2 spawnPos, const MineRewardSpawnSetup& setup, bool etupaikkaLoppuPos) {
    const UpgradeControl& upgrades = *UpgradeControl::Instance();
    const bool isMulticoin = !setup.isFromBoss && BoolFromChance(upgrades.OreMulticoinsChance());
    BigDouble value = setup.baseValue * (isMulticoin ? upgrades.oreMulticoinsMultiplier : 1) *
                      (MinerManiaActive() ? 1 + upgrades.mmProfitMultiplierLisa : 1) * ProfitPowerupKerroin;
    int count = setup.coinObjCount;
    if (setup.extraOreCount > 0) {
        value += setup.extraCoins;
        count = std::clamp(count + setup.extraOreCount, 0, 10);
    }
    if (isMulticoin && !setup.isAutotapSkill && upgrades.oreMulticoinsMultiplier >= 2) {
        count *= static_cast<int>(upgrades.oreMulticoinsMultiplier);
        CardNotices::OnKorttiKaytetty(CardType::oreMulticoinsMultiplier);
    }
    if (setup.isAutotapSkill) {
        const bool isDoubled = upgrades.atExtraCoinsAmount > 0;
        value *= isDoubled ? 0.2 : 0.1;
        count = isDoubled ? 2 : 1;
    }
    if (setup.isFromAbilityOre) {
        value *= upgrades.AbilityOreMultiplier;
        count *= 3;
    }

    if (resurssiParentTr) {
        count = std::max(count, 1);
        for (int i = 0; i < count; ++i) {
            const PoolType type =
                BoolFromChance(setup.moneyBagProbability) ? PoolType::CoinBagWorld : PoolType::CoinWorld;
            GameObject& object = Pool::Instance()->GetPool(type)->Take();
            object.SetParent(resurssiParentTr);
            Ref<ResurssiWorldObj> coin = object.Get<ResurssiWorldObj>();
            coin->Init(value / count, spawnPos, etupaikkaLoppuPos, ProfitPowerupKerroin, setup.isFromAbilityOre, type,
                       setup);
            mineCollectObjs.emplace_back(coin);
        }
    } else {
        DataControl::Inventory().AddCoins(value);
    }
    SpawnGoldObjs(setup.gold);
}

void Kaivos::SpawnGoldObjs(int gold, std::optional<Vector2> spawnPos) {
    if (gold <= 0) return;
    if (!resurssiParentTr) return DataControl::Inventory().AddGold(gold);
    const int bars = std::min(gold, MOST_GOLD_BARS);
    for (int i = 0; i < bars; ++i) {
        Ref<GoldBarWorldObj> bar = goldBar.Make(resurssiParentTr);
        bar->Init(gold / bars + (i < gold % bars), spawnPos.value_or(coinsLeaveOre));
        mineCollectObjs.emplace_back(bar);
    }
}

void Kaivos::OnObjectCollected(IMineCollectable& collectedObj, bool isPlayerInput) {
    const Vector2 place = collectedObj.Position();
    std::erase(mineCollectObjs, Ref<IMineCollectable>(&collectedObj));
    collectedObj.CollectObject(isPlayerInput);
    TutorialControl::SuoritaNykyinenKohtaJosOllaanSiina(TutorialStep::collectCoin);
    if (!isPlayerInput) return;
    std::vector<Ref<IMineCollectable>> near;
    std::erase_if(mineCollectObjs, [&](const Ref<IMineCollectable>& other) {
        const bool isNear = other && (other->Position() - place).Length() < COLLECT_RADIUS;
        if (isNear) near.push_back(other);
        return isNear || !other;
    });
    for (const Ref<IMineCollectable>& other : near) other->CollectObject(false);
}

void Kaivos::CollectAllSilently() {
    // Explosives in the air go off first, and what they throw becomes coins.
    if (rajahdeKarry) rajahdeKarry->ExplodeAllNow();
    if (resurssiParentTr) {
        for (const auto& ore : resurssiParentTr->GetAllBelow<ResurssiWorldBoostObj>()) ore->MuunnaKolikoksi();
    }
    for (const Ref<IMineCollectable>& object : std::exchange(mineCollectObjs, {})) {
        if (object && !object->CollectSilently()) mineCollectObjs.push_back(object);
    }
    TutorialControl::SuoritaNykyinenKohtaJosOllaanSiina(TutorialStep::collectCoin);
}
