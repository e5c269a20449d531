#include "world/industries/MapUpgrade.h"

#include <algorithm>

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/Payment.h"
#include "core/inventory/Inventory.h"
#include "core/save/SaveS.h"
#include "core/save/SavedKey.h"
#include "economy/UpgradeControl.h"
#include "tasks/TaskController.h"
#include "tasks/tutorial/TutorialControl.h"
#include "world/industries/KarttaObjAliakset.h"

namespace {
const SavedKeys LEVELS("KarttaUpgrade", Lives::UntilNextPlanet);
}  // namespace

MapUpgrade::MapUpgrade(int tyyppi)
    : LevelContent(KarttaObjAliakset::Instance().HaeKategoria(tyyppi).maxLevel, SavedLevel(tyyppi)), tyyppi(tyyppi) {}

const KarttaObjAliasTyyppi& MapUpgrade::Kategoria() const {
    return KarttaObjAliakset::Instance().HaeKategoria(tyyppi);
}

const KarttaObjAlias& MapUpgrade::Alias() const {
    return Kategoria().HaeAlias(KarttaObjAliakset::Instance().HaeLeveliaVastaavaMileStoneInd(Level()));
}

int MapUpgrade::SavedLevel(int tyyppi) {
    const int maxLevel = KarttaObjAliakset::Instance().HaeKategoria(tyyppi).maxLevel;
    return std::clamp(SaveS::GetInt(LEVELS[tyyppi]), 0, maxLevel);
}

// -- buying --

int MapUpgrade::GetMultibuyAmount(const BigDouble& coins, MultibuyCategory multibuy) const {
    int amount = 1;
    if (multibuy == MultibuyCategory::Max) amount = MaxBuyAmount(coins);
    if (multibuy == MultibuyCategory::Next) {
        amount = std::min(KarttaObjAliakset::Instance().LevelsToNextMilestone(Level()),
                          MaxBuyAmountAtCurrentMilestone(coins));
    }
    amount = std::min(std::max(amount, 1), MaxLevel() - Level());
    // Discounts aren't exact, and one level too many would be offered in vain.
    while (amount > 1 && !CanPay(coins, GetCurrentPrice(amount))) --amount;
    return amount;
}

int MapUpgrade::MaxBuyAmount(const BigDouble& coins) const {
    const float discount = UpgradeControl::Instance()->KarttaKauppaAlennuskerroin();
    BigDouble left = coins;
    int levels = 0;
    while (Level() + levels < MaxLevel()) {
        left -= KarttaObjAliakset::Instance().PriceOfLevel(tyyppi, Level() + levels) * discount;
        if (left <= 0) break;
        ++levels;
    }
    return levels;
}

int MapUpgrade::MaxBuyAmountAtCurrentMilestone(const BigDouble& coins) const {
    const KarttaObjAliakset& industries = KarttaObjAliakset::Instance();
    return BigDouble::AffordGeometricSeries(coins,
                                            Kategoria().upgradeTiedot.basePrice *
                                                industries.MilestoneEtujenKerroinLevelilla(Level()) *
                                                UpgradeControl::Instance()->KarttaKauppaAlennuskerroin(),
                                            industries.KategorianHintaKerroinLevelilla(tyyppi, Level()), Level())
        .ToInt();
}

BigDouble MapUpgrade::GetCurrentPrice(int multibuyAmount) const {
    return KarttaObjAliakset::Instance().HaeMultibuyKategoriaHinta(tyyppi, multibuyAmount, Level()) *
           UpgradeControl::Instance()->KarttaKauppaAlennuskerroin();
}

BigDouble MapUpgrade::GetLiekkiKertyma(int lisattavatLevelit) const {
    return KarttaObjAliakset::Instance().HaeMultibuyKategoriaLiekkiKertyma(tyyppi, lisattavatLevelit, Level());
}

std::optional<BigDouble> MapUpgrade::Osta(int maara) {
    const BigDouble price = GetCurrentPrice(maara);
    if (maara < 1 || !OnkoVaraa(price)) return {};
    Inventory& inventory = DataControl::Inventory();
    inventory.ConsumeCoins(price);
    inventory.coinsSpentKartta += price;
    const BigDouble flames = GetLiekkiKertyma(maara);
    AddLevels(maara, false);
    return flames;
}

// -- levels --

void MapUpgrade::AddLevel() {
    LevelContent::AddLevel();
    Save();
}

void MapUpgrade::AddLevels(int lvlCount, bool eventForEachLevelUp) {
    const int before = Level();
    LevelContent::AddLevels(lvlCount, eventForEachLevelUp);
    Inventory::Stats().karttaLevelUps += Level() - before;
    Save();
    if (tyyppi == 0 && Level() >= 2) TutorialControl::SuoritaNykyinenKohtaJosOllaanSiina(TutorialStep::buyIndustry);
    UpgradeControl::Instance()->OnMapUpgradeBought(*this);
    TaskController::Instance()->TaskPiste(TaskTyyppi::purchaseIndustry, Level(), true, tyyppi);
    UpgradeControl::Instance()->InvokeCPSChangeEvent();
}

void MapUpgrade::Save() const {
    SaveS::SetKey(LEVELS[tyyppi], Level());
}
