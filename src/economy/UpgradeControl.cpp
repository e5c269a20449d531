#include "economy/UpgradeControl.h"

#include <cmath>
#include <limits>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/SaveS.h"
#include "core/SharedSaveData.h"
#include "economy/PowerupControl.h"
#include "engine/data/Define.h"
#include "foundation/Numbers.h"
#include "foundation/Unbuilt.h"
#include "mine/Kaivos.h"
#include "mine/MineData.h"
#include "mine/MineValues.h"
#include "progression/PrestigeAliakset.h"
#include "world/KarttaUpgradeTyypit.h"

DEFINE_COMPONENT(UpgradeControl)

void UpgradeControl::Init() {
    RefreshCardBoosts();
    prestigeProfitMultiplier = PrestigeProfitMultiplier(DataControl::PC().Prestige());
    PaivitaBrainsKerroin();
    PaivitaGalaxyMilestoneEdut();
}

void UpgradeControl::LateInit() {
    UNBUILT;
}

void UpgradeControl::SaveData() {
    UNBUILT;
}

// -- income and damage --

BigDouble UpgradeControl::CalculateCPS() const {
    UNBUILT;
    return 0;
}

BigDouble UpgradeControl::CalculateOfflineIncome(double timePassed) const {
    return CalculateCPS() * timePassed * DataControl::MineData().offlineArtifactMultiplier;
}

BigDouble UpgradeControl::DPS() const {
    return DataControl::Kaivos().mineValues->MinerDamageTotal * MinerCriticalDPSMultiplier();
}

BigDouble UpgradeControl::KolikkoKerroin() const {
    return BigDouble(AdBoostKerroinJosPaalla() * cardAllIncomeX2 * pelinMultiplier) * prestigeProfitMultiplier *
           brainsKerroin * galaxyYleisProfitBoost * boostProfitKerroin;
}

BigDouble UpgradeControl::PrestigeProfitMultiplier(int prestige) {
    BigDouble multiplier = 1;
    int reached = 0;
    for (const PrestigeMultiplier& range : DataControl::PrestigeAliakset().prestigeMultipliers) {
        if (reached >= prestige) break;
        int end = std::max(reached, std::min(range.toPlanet - 1, prestige));
        multiplier *= BigDouble::Pow(range.profitMultiplier, end - reached);
        reached = end;
    }
    return multiplier;
}

float UpgradeControl::MinerCriticalDPSMultiplier() const {
    return std::max(1.0f, minerCriticalChance * (MinerCriticalMultiplier() - 1) + 1);
}

void UpgradeControl::SetReceivedConsultantMultiplier(float multiplier) {
    receivedConsultantMultiplier = std::clamp(multiplier, 1.0f, 100.0f);
    OnCPSChange();
}

float UpgradeControl::PriceFactor(float discount) const {
    return Clamp01(1 - PowerupControl::Instance()->discount) * Clamp01(1 - discount) / priceDecreaseX10;
}

// -- cards and epic upgrades --

void UpgradeControl::RefreshCardBoosts() {
    UNBUILT;
}

void UpgradeControl::RefreshCardBoost(int) {
    UNBUILT;
}

void UpgradeControl::PaivitaTimanttikertoimet() {
    UNBUILT;
}

// -- neighbours that come later --

std::vector<int> UpgradeControl::LataaJaHaeKarttaUpgradejenLvls() {
    std::vector<int> levels;
    for (std::size_t type = 0; type < NamesOf(KarttaUpgradeTyypit{}).All().size(); ++type) {
        levels.push_back(SaveS::GetInt("KarttaUpgrade" + std::to_string(type)));
    }
    return levels;
}

double UpgradeControl::AdBoostAikaaJaljella() const {
    UNBUILT;
    return DataControl::SharedSave()->noAds ? std::numeric_limits<double>::infinity() : 0;
}

float UpgradeControl::AdBoostKerroin() {
    return PeliControl::IsEvent ? 1 : 2;
}

double UpgradeControl::PassAdBoostTime(double) {
    UNBUILT;
    return 0;
}

double UpgradeControl::AutobuyTimeLeft() const {
    UNBUILT;
    return 0;
}

void UpgradeControl::SetAutobuyTimeLeft(double) {
    UNBUILT;
}

// Whoever is given such time keeps it until it can be used.
void UpgradeControl::AutobuyForSeconds(double seconds) {
    UNBUILT;
    SaveS::SetKey("AutobuyTimeLeft", SaveS::GetDouble("AutobuyTimeLeft") + seconds);
}

BigDouble UpgradeControl::Autobuy() {
    UNBUILT;
    return 0;
}

bool UpgradeControl::IsAbilityActive(AbilityType) const {
    UNBUILT;
    return false;
}

float UpgradeControl::AbilityOreChance() const {
    UNBUILT;
    return 0;
}

void UpgradeControl::PaivitaBrainsKerroin() {
    UNBUILT;
    OnCPSChange();
    OnBrainsMultiplierUpdated();
}

void UpgradeControl::InitBrainUpgradet() {
    UNBUILT;
}

void UpgradeControl::LisaaBrainsUpgadeEtu(const BrainsUpgradeData&, bool) {
    UNBUILT;
}

void UpgradeControl::PaivitaGalaxyMilestoneEdut() {
    UNBUILT;
    multioremineCap = DataControl::PrestigeAliakset().GetMultioreCap(0);
    explosiveEfficiencyMultiplier = DataControl::PrestigeAliakset().GetExplosiveEfficiencyMultiplier(0);
}
