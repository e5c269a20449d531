// What each card and each epic upgrade improves.

#include "core/DataControl.h"
#include "economy/UpgradeControl.h"
#include "foundation/lists/Lists.h"
#include "mine/Kaivos.h"
#include "mine/data/MineShopData.h"
#include "office/Toimisto.h"
#include "progression/cards/CardsData.h"

namespace {

const std::map<CardType, float UpgradeControl::*> improvedByCard = {
    {CardType::tapDmgBoost, &UpgradeControl::tapDmgMultiplier},
    {CardType::allMinersDmgMultiplier, &UpgradeControl::allMinersDmgMultiplier},
    {CardType::allMinersDmgMultiplier2, &UpgradeControl::allMinersDmgMultiplier2},
    {CardType::minerCriticalChance, &UpgradeControl::minerCriticalChance},
    {CardType::minerCriticalDmgBonus, &UpgradeControl::minerCriticalBonusMultiplier},
    {CardType::oreMulticoinsMultiplier, &UpgradeControl::oreMulticoinsMultiplier},
    {CardType::oreProfitMutliplier, &UpgradeControl::oreProfitMultiplier},
    {CardType::oreWeakeningMultiplier, &UpgradeControl::cardOreWeakeningMultiplier},
    {CardType::artifactChanceBoost, &UpgradeControl::artifactChanceMultiplier},
    {CardType::goldChance, &UpgradeControl::goldChance},
    {CardType::reserveCoinsMultiplier, &UpgradeControl::reserveCoinMultiplier},
    {CardType::reserveFlamesMultiplier, &UpgradeControl::reserveFlameMultiplier},
    {CardType::reserveTimeDeductionPercentage, &UpgradeControl::reserveTimeDeductionPercentage},
    {CardType::chestCoinsMultiplier, &UpgradeControl::chestCoinsMultiplier},
    {CardType::chestDiamondChanceMultiplier, &UpgradeControl::chestDiamondChanceMultiplier},
    {CardType::chestElixirMultiplier, &UpgradeControl::chestElixirMultiplier},
    {CardType::mineshaftCoinsMultiplier, &UpgradeControl::mineshaftCoinMultiplier},
    {CardType::powerupActivator, &UpgradeControl::powerupActivateInterval},
    {CardType::droneDiamondMultiplier, &UpgradeControl::droneDiamondMultiplier},
    {CardType::droneElixirAmountMultiplier, &UpgradeControl::droneElixirAmountMultiplier},
    {CardType::contractDuration, &UpgradeControl::contractDurationDeductionPercentage},
    {CardType::recruitingDuration, &UpgradeControl::recruitingDurationDeductionPercentage},
    {CardType::consultantReward, &UpgradeControl::consultantRewardMultiplier},
    {CardType::allIncomeX2, &UpgradeControl::cardAllIncomeX2},
    {CardType::priceDecreaseX10, &UpgradeControl::priceDecreaseX10},
    {CardType::brainProfit, &UpgradeControl::cardBrainProfitMultiplier}};

// Some epic upgrades say what they add to the ordinary, the others what it becomes.
const std::map<TimanttiToiminto, float UpgradeControl::*> addedByEpicUpgrade = {
    {TimanttiToiminto::pelinMultiplier, &UpgradeControl::pelinMultiplier},
    {TimanttiToiminto::powerupBalloonCoins, &UpgradeControl::powerupBalloonCoins},
    {TimanttiToiminto::artifactCoins, &UpgradeControl::artifactKerroin},
    {TimanttiToiminto::passersbyCoins, &UpgradeControl::passersbyCoins},
    {TimanttiToiminto::galaxyBrainProfitBoostLisays, &UpgradeControl::diamondUpgradeBrainsProfitMultiplier},
    {TimanttiToiminto::galaxyBrainResetBonus, &UpgradeControl::brainResetBonusMultiplier}};
const std::map<TimanttiToiminto, float UpgradeControl::*> setByEpicUpgrade = {
    {TimanttiToiminto::videomainosBoost, &UpgradeControl::adBoostExtraMinutes},
    {TimanttiToiminto::offlineTime, &UpgradeControl::offlineaika},
    {TimanttiToiminto::obsidianHeikennys, &UpgradeControl::obsidianHeikennysKerroin},
    {TimanttiToiminto::kaivosKauppaAlennus, &UpgradeControl::kaivoskauppaAlennus},
    {TimanttiToiminto::karttaKauppaAlennus, &UpgradeControl::karttakauppaAlennus},
    {TimanttiToiminto::criticalKerroin, &UpgradeControl::criticalKerroin}};

}  // namespace

std::vector<float> UpgradeControl::ForEachMiner() {
    return std::vector<float>(DataControl::MineShopData().autominerhahmot.size());
}

void UpgradeControl::RefreshCardBoosts() {
    for (const Card& card : DataControl::CardsData().cards) {
        if (card.Level() > 0) RefreshCardBoost(card);
    }
}

void UpgradeControl::RefreshCardBoost(int ID) {
    if (const Card* card = DataControl::CardsData().GetCardByID(ID)) RefreshCardBoost(*card);
}

void UpgradeControl::RefreshCardBoost(const Card& card) {
    const float boost = GetCardBoost(card, card.Level());
    const CardType type = card.data.type;
    if (auto improved = improvedByCard.find(type); improved != improvedByCard.end()) this->*improved->second = boost;
    if (type == CardType::multiOreChance) multioreOres = static_cast<int>(boost);
    // An event may do without the miner whom the card helps.
    if (const int miner = card.data.HahmoInd(); miner >= 0) {
        if (type == CardType::minerSpeedBoost) minerSpeedBoosts.at(miner) = boost;
        if (type == CardType::minerDmgMultiplier) minerDmgMultipliers.at(miner) = boost;
    }
    if (type == CardType::brainProfit) PaivitaBrainsKerroin();
    if (Ref<Toimisto> office = Toimisto::Instance(); office && type == CardType::powerupActivator) {
        office->PaivitaPowerupHahmo();
    }
}

float UpgradeControl::GetCardBoost(const Card& card, int level) {
    const std::vector<float>& boosts = card.boostMultipliers;
    if (level >= std::ssize(boosts)) {
        Log::Error("Card {} does not have boost multiplier for level {}", card.data.name.Value(), level);
    }
    return GetSafe(boosts, level);
}

void UpgradeControl::PaivitaTimanttikertoimet() {
    for (const auto& upgrade : DataControl::Kaivos().diamondUpgrades) {
        const TimanttiToiminto toiminto = upgrade->data.typeData.toiminto;
        const float etu = upgrade->data.LevelContent().EtuOfLevel(upgrade->Level()).ToFloat();
        if (auto added = addedByEpicUpgrade.find(toiminto); added != addedByEpicUpgrade.end()) {
            this->*added->second = 1 + etu;
        } else if (auto set = setByEpicUpgrade.find(toiminto); set != setByEpicUpgrade.end()) {
            this->*set->second = etu;
        }
    }
    PaivitaBrainsKerroin();
}
