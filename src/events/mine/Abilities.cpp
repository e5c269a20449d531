// What the single abilities of an event keep.

#include <algorithm>

#include "core/DataControl.h"
#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "events/mine/Ability.h"
#include "events/mine/AbilityData.h"
#include "events/mine/AbilityEarthquake.h"
#include "events/mine/AbilityFreePurchases.h"
#include "events/mine/AbilityRandomMinerDmg.h"
#include "foundation/RandomPicks.h"
#include "mine/Kaivos.h"
#include "mine/MineValues.h"
#include "mine/data/MineShopData.h"
#include "progression/cards/CardsData.h"

DEFINE_RECORD(AbilitiesSaveData)

bool AbilityData::IsUnlocked() const {
    return std::ranges::any_of(DataControl::CardsData().cards, [this](const Card& card) {
        return card.data.type == linkedCardType && card.Level() >= cardLevelNeeded;
    });
}

const AbilityData& AbilitiesData::GetAbility(AbilityType type) const {
    return *std::ranges::find(abilities, type, &AbilityData::type);
}

// -- earthquake --

void AbilityEarthquake::ActivateEarthquake(int ores) {
    oresLeft += ores;
    OnActivate();
}

void AbilityEarthquake::Use() {
    if (--oresLeft <= 0) OnInactivate();
}

// -- free purchases --

void AbilityFreePurchases::GeneratePurchases(int total) {
    for (; total > 0; --total) {
        std::vector<std::string> upgrades;
        for (const auto& upgrade : DataControl::Kaivos().mineUpgrades) {
            const int levelsLeft = upgrade->MaxLevel() - upgrade->Level();
            const std::string& ID = upgrade->data.ID;
            if (upgrade->IsUnlocked() && FreePurchasesOfUpgradeLeft(ID) < levelsLeft) upgrades.push_back(ID);
        }
        if (upgrades.empty()) return;
        ++FreePurchases[GetRandomOrDefault(upgrades)];
    }
}

int AbilityFreePurchases::FreePurchasesOfUpgradeLeft(const std::string& mineUpgradeID) const {
    auto left = FreePurchases.find(mineUpgradeID);
    return left == FreePurchases.end() ? 0 : left->second;
}

void AbilityFreePurchases::OnFreePurchaseConsumed(const std::string& mineUpgradeID, int count) {
    if (FreePurchasesOfUpgradeLeft(mineUpgradeID) >= count) FreePurchases[mineUpgradeID] -= count;
}

// -- the strong miner --

void AbilityRandomMinerDmg::SetAbility(bool setActive, float value) {
    boostedValue = value;
    BoostedMinerID = setActive ? GetRandomPurchasedMinerID() : NOBODY;
    if (setActive && BoostedMinerID == NOBODY) Log::Warning("Ability RandomMinerDmg: no purchased miners");
}

int AbilityRandomMinerDmg::GetRandomPurchasedMinerID() {
    std::vector<int> miners;
    for (int i = 0; i < std::ssize(DataControl::MineShopData().autominerhahmot); ++i) {
        if (DataControl::Kaivos().mineValues->IsAnyMinerUpgradeBought(i)) miners.push_back(i);
    }
    return miners.empty() ? NOBODY : GetRandomOrDefault(miners);
}
