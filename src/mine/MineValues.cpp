#include "mine/MineValues.h"

#include <numeric>

#include "core/DataControl.h"
#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "foundation/lists/Lists.h"
#include "foundation/texts/D.h"
#include "mine/data/MineShopData.h"

namespace {

// Upgrades of one type multiply each other: each adds its share to what the others give.
template <class Number>
Number Multiplied(const std::vector<Number>& shares) {
    Number product = 1;
    for (const Number& share : shares) product = product * (share + Number(1));
    return std::max<Number>(product, 1);
}

}  // namespace

MineValues::MineValues(const MineShopData& shop)
    : allMinerDPSUpgrades(shop.UpgradeCount(MineUpgradeType::allMinerDamage)),
      skinDamageMultipliers(shop.autominerhahmot.size(), 1),
      tapDamage(shop.UpgradeCount(MineUpgradeType::tapUpgrade)),
      tapCriticalChance(shop.UpgradeCount(MineUpgradeType::tapCriticalChance)),
      tapMultiplier(shop.UpgradeCount(MineUpgradeType::tapUpgradeMultiplier)),
      oreValueUpgradeMultiplier(shop.UpgradeCount(MineUpgradeType::oreValueUpgrade)),
      powerupBonusUpgrades(shop.UpgradeCount(MineUpgradeType::powerupTimeBonus)) {
    for (int i = 0; i < std::ssize(shop.mineUpgradeData); ++i) {
        const MineUpgradeData& upgrade = shop.mineUpgradeData[i];
        if (upgrade.typeData->tyyppi != MineUpgradeType::minerDamage) continue;
        minerUpgrades.push_back({0, upgrade.tier, i, upgrade.typeData->autominerasetukset.HahmoInd()});
    }
}

void MineValues::UpdateMinerDamage(int ind, BigDouble val) {
    minerUpgrades.at(ind).autominerDamage = val;
    CalculateTotalMinerDamage();
}

void MineValues::UpdateAllMinerDPS(int ind, BigDouble val) {
    allMinerDPSUpgrades.at(ind) = val;
    CalculateAllMinerDPS();
    CalculateTotalMinerDamage();
}

void MineValues::UpdateTapDamage(int ind, BigDouble val) {
    tapDamage.at(ind) = val;
    CalculateTapDamage();
}

void MineValues::UpdateTapCriticalChance(int ind, float val) {
    tapCriticalChance.at(ind) = val;
    CalculateTapCriticalChance();
}

void MineValues::UpdateTapMultiplier(int ind, float val) {
    tapMultiplier.at(ind) = val;
    CalculateTapMultiplier();
}

void MineValues::UpdateOreValueUpgradeMultiplier(int ind, float arvo) {
    oreValueUpgradeMultiplier.at(ind) = arvo;
    CalculateOreValueUpgradeMultiplier();
}

void MineValues::UpdatePowerupTimeBonus(int ind, float val) {
    powerupBonusUpgrades.at(ind) = val;
}

void MineValues::UpdateSkinDamageMultipliers() {
    skinDamageMultipliers.clear();
    for (const AutominerinHahmoSetup& miner : DataControl::MineShopData().autominerhahmot) {
        skinDamageMultipliers.push_back(std::max(1 + miner.ParasOmistettuSkin().damagelisa, 1.0f));
    }
}

void MineValues::CalculateAll() {
    CalculateAllMinerDPS();
    CalculateTotalMinerDamage();
    CalculateTapCriticalChance();
    CalculateTapMultiplier();
    CalculateTapDamage();
    CalculateOreValueUpgradeMultiplier();
}

void MineValues::CalculateTotalMinerDamage() {
    std::map<int, BigDouble> multipliers;
    MinerDamageTotal = 0;
    DamageOfMiner.clear();
    for (const MinerUpgradeValues& upgrade : minerUpgrades) {
        auto [multiplier, isNew] = multipliers.try_emplace(upgrade.minerInd);
        if (isNew) multiplier->second = GetAllDamageMultipliersOfMiner(upgrade.minerInd);
        BigDouble damage = upgrade.autominerDamage * multiplier->second;
        DamageOfMiner[upgrade.minerInd] += damage;
        MinerDamageTotal += damage;
    }
}

void MineValues::CalculateAllMinerDPS() {
    AllMinerDPS = Multiplied(allMinerDPSUpgrades);
}

void MineValues::CalculateTapDamage() {
    // A bare hand hits too.
    TapDamage = BigDouble::Max(std::accumulate(tapDamage.begin(), tapDamage.end(), BigDouble()), 1);
}

void MineValues::CalculateTapCriticalChance() {
    TapCriticalChance = std::accumulate(tapCriticalChance.begin(), tapCriticalChance.end(), 0.0f);
}

void MineValues::CalculateTapMultiplier() {
    TapMultiplier = Multiplied(tapMultiplier);
}

void MineValues::CalculateOreValueUpgradeMultiplier() {
    OreValueUpgradeMultiplier = Multiplied(oreValueUpgradeMultiplier);
}

BigDouble MineValues::GetMinerCardMultipliers(int minerInd) const {
    if (minerInd < 0) return 1;
    const UpgradeControl& upgrades = *UpgradeControl::Instance();
    return BigDouble(std::max(1.0f, upgrades.minerSpeedBoosts.at(minerInd))) *
           std::max(1.0f, upgrades.minerDmgMultipliers.at(minerInd));
}

float MineValues::GetMinerSkinMultiplier(int minerInd) const {
    return minerInd < 0 ? 1 : skinDamageMultipliers.at(minerInd);
}

BigDouble MineValues::GetAllDamageMultipliersOfMiner(int minerInd) const {
    const UpgradeControl& upgrades = *UpgradeControl::Instance();
    return AllMinerDPS * GetMinerCardMultipliers(minerInd) *
           (upgrades.allMinersDmgMultiplier * upgrades.allMinersDmgMultiplier2) * GetMinerSkinMultiplier(minerInd);
}

BigDouble MineValues::GetMinerBaseDamage(int minerInd) const {
    BigDouble damage;
    for (const MinerUpgradeValues& upgrade : minerUpgrades) {
        if (upgrade.minerInd == minerInd) damage += upgrade.autominerDamage;
    }
    return damage;
}

BigDouble MineValues::GetMinerTotalDamage(int minerInd) const {
    return GetMinerBaseDamage(minerInd) * GetAllDamageMultipliersOfMiner(minerInd);
}

bool MineValues::IsAnyMinerUpgradeBought(int minerInd) const {
    return GetMinerBaseDamage(minerInd) > 0;
}

float MineValues::GetTotalTimeBonusOfPowerup(PowerupTyyppi powerup) const {
    std::vector<const MineUpgradeData*> upgrades =
        DataControl::MineShopData().HaeTyypinUpgradet(MineUpgradeType::powerupTimeBonus);
    float bonus = 0;
    for (std::size_t i = 0; i < powerupBonusUpgrades.size(); ++i) {
        if (upgrades.at(i)->typeData->targetPowerup == powerup) bonus += powerupBonusUpgrades[i];
    }
    return bonus;
}

void MineValues::PrintValues() const {
    D::Log("--- Mine values ---", Color{0, 1, 0});
    D::Log(fmt::format("Ore value upgrade multiplier: {}", OreValueUpgradeMultiplier));
    D::Log("Ore hp level multiplier: " + OreHPLevelMultiplier.ToString());
    D::Log("Ore value level multiplier: " + OreValueLevelMultiplier.ToString());
    D::Log("--- Tap upgrade values ---", Color{1, 0, 0});
    D::Log("Tap damage base: " + TapDamage.ToString());
    D::Log(fmt::format("Tap multiplier: {}", TapMultiplier));
    D::Log(fmt::format("Tap critical chance: {}", TapCriticalChance));
    D::Log("--- AUTOMINERS ---", Color{1, 1, 0});
    const auto& miners = DataControl::MineShopData().autominerhahmot;
    for (int i = 0; i < std::ssize(miners); ++i) {
        D::Log(fmt::format("[{}]\tbaseDMG: {}\tcard mult: {}\tskin mult: {}\ttotal mult: {}\tTotalDMG: {}",
                           miners[i].displayNimi.Value(), GetMinerBaseDamage(i).ToString(),
                           GetMinerCardMultipliers(i).ToString(), GetMinerSkinMultiplier(i),
                           GetAllDamageMultipliersOfMiner(i).ToString(), GetMinerTotalDamage(i).ToString()));
    }
    D::Log(fmt::format("Hahmottomat minerit: baseDMG: {} kertoimetYht {} TotalDMG: {}",
                       GetMinerBaseDamage(-1).ToString(), GetAllDamageMultipliersOfMiner(-1).ToString(),
                       GetMinerTotalDamage(-1).ToString()));
    D::Log("Allminer DPS-multiplier: " + AllMinerDPS.ToString());
    D::Log("DPS Total: " + MinerDamageTotal.ToString());
}
