// What autobuy chooses in the mine shop.

#include "core/DataControl.h"
#include "core/Payment.h"
#include "core/PeliControl.h"
#include "core/WindowType.h"
#include "core/inventory/Inventory.h"
#include "economy/UpgradeControl.h"
#include "economy/shop/MineShop.h"
#include "engine/app/Log.h"
#include "events/mine/AbilityFreePurchases.h"
#include "foundation/lists/Lists.h"
#include "mine/Kaivos.h"
#include "mine/MineValues.h"
#include "mine/data/MineData.h"
#include "mine/data/MineUpgradeData.h"
#include "sound/MusicManager.h"

namespace {

// One round of shopping, with a purse of its own.
class MineAutobuy {
public:
    explicit MineAutobuy(const BigDouble& coins) : remaining(coins) {}

    // Goes on through the tiers that open on the way.
    void BuyAll() {
        constexpr int limit = 100000;
        FindCandidates();
        for (int passes = 0; BuyOnce();) {
            if (++passes < limit) continue;
            Log::Error("Autobuy loop limit reached: {}. Something went horribly wrong", passes);
            return;
        }
    }

    BigDouble remaining;
    std::vector<MineShopUpgrade*> bought;  // each once

private:
    struct Candidate {
        MineShopUpgrade* upgrade;
        int priority;
        BigDouble minerPriority;
    };

    // The lower, the sooner.
    static int PriorityOf(MineUpgradeType type) {
        switch (type) {
            case MineUpgradeType::minerDamage:
                return 1;
            case MineUpgradeType::allMinerDamage:
                return 2;
            case MineUpgradeType::oreValueUpgrade:
                return 3;
            default:
                return 4;
        }
    }

    // Of miners, the one comes first whose damage gains most for the money.
    BigDouble MinerPriorityOf(const MineShopUpgrade& upgrade) const {
        const MineUpgradeTypeData& type = *upgrade.data.typeData;
        if (type.tyyppi != MineUpgradeType::minerDamage) return 0;
        const int levels = MineShop::MultibuyAmount(upgrade, remaining, MultibuyCategory::Max);
        const int level = upgrade.Level();
        return -upgrade.data.LevelContent().EtuIncrementValittuunLeveliin(level, level + levels) *
               mine.mineValues->GetAllDamageMultipliersOfMiner(type.autominerasetukset.HahmoInd());
    }

    void FindCandidates() {
        candidates.clear();
        for (const auto& upgrade : mine.mineUpgrades) {
            if (!upgrade->IsPurchasable()) continue;
            candidates.push_back({&*upgrade, PriorityOf(upgrade->data.typeData->tyyppi), MinerPriorityOf(*upgrade)});
        }
        std::ranges::stable_sort(candidates, [](const Candidate& a, const Candidate& b) {
            return a.priority != b.priority ? a.priority < b.priority : a.minerPriority < b.minerPriority;
        });
        missingForTier = DataControl::MineData().GetMineTierData().RemainingToLevelUp();
    }

    // Once through all candidates; whether there was anything to buy.
    bool BuyOnce() {
        bool hasBought = false, isTierDone = false;
        for (const Candidate& candidate : candidates) {
            if (!candidate.upgrade->IsPurchasable() || !Buy(*candidate.upgrade)) continue;
            hasBought = true;
            if (missingForTier >= 1) continue;
            mine.CheckTierLevelUp();
            missingForTier = DataControl::MineData().GetMineTierData().RemainingToLevelUp();
            isTierDone = true;
        }
        if (isTierDone) FindCandidates();
        return hasBought;
    }

    bool Buy(MineShopUpgrade& upgrade) {
        const bool isFree = MineShop::HasFreePurchasesLeft(upgrade.data.ID);
        const int levels = isFree ? 1 : LevelsToBuy(upgrade);
        const BigDouble price = MineShop::PriceToUpgrade(upgrade, levels);
        if (levels <= 0 || !CanPay(remaining, price)) return false;
        remaining = AfterPaying(remaining, price);
        upgrade.AddLevels(levels, true);
        if (isFree) UpgradeControl::Instance()->FreePurchasesAbility.OnFreePurchaseConsumed(upgrade.data.ID, 1);
        missingForTier -= levels;
        if (!Contains(bought, &upgrade)) bought.push_back(&upgrade);
        return true;
    }

    int LevelsToBuy(const MineShopUpgrade& upgrade) const {
        if (upgrade.data.typeData->tyyppi == MineUpgradeType::minerDamage) {
            return MineShop::MultibuyAmount(upgrade, remaining, MultibuyCategory::Max);
        }
        return std::min(upgrade.data.LevelContent().LevelsToNextMilestone(upgrade.Level()), missingForTier);
    }

    Kaivos& mine = DataControl::Kaivos();
    std::vector<Candidate> candidates;
    int missingForTier = 0;
};

}  // namespace

BigDouble MineShop::AutobuyUpgrades(const BigDouble& coins) {
    MineAutobuy autobuy(coins);
    autobuy.BuyAll();
    if (autobuy.bought.empty()) return 0;
    const BigDouble spent = coins - autobuy.remaining;
    DataControl::Inventory().ConsumeCoins(spent);
    for (MineShopUpgrade* upgrade : autobuy.bought) DataControl::Kaivos().OnMineUpgradePurchased(*upgrade);
    if (DataControl::PC().windowState == WindowType::mineShop) {
        MusicManager::PlaySoundNow("Osto_Kaivosupgrade");
    }
    return spent;
}
