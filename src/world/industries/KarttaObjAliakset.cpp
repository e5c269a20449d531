#include "world/industries/KarttaObjAliakset.h"

#include "economy/UpgradeControl.h"
#include "foundation/lists/Lists.h"
#include "foundation/numbers/Numbers.h"

namespace {
const DataFile<KarttaObjAliakset> industries("industries");
}

const KarttaObjAlias& KarttaObjAliasTyyppi::HaeAlias(int aliasInd) const {
    return ContainsIndex(aliakset, aliasInd) ? aliakset[aliasInd] : aliakset.back();
}

const KarttaObjAliakset& KarttaObjAliakset::Instance() {
    return *industries;
}

const KarttaObjAliasTyyppi& KarttaObjAliakset::HaeKategoria(int kategoriaInd) const {
    return GetSafe(data, kategoriaInd);
}

// -- prices --

BigDouble KarttaObjAliakset::PriceOfLevel(int karttaKategoriaInd, int level) const {
    return HaeKategoria(karttaKategoriaInd).upgradeTiedot.basePrice *
           BigDouble::Pow(KategorianHintaKerroinLevelilla(karttaKategoriaInd, level), level) *
           MilestoneEtujenKerroinLevelilla(level);
}

BigDouble KarttaObjAliakset::HaeMultibuyKategoriaHinta(int karttaKategoriaInd, int multibuyMaara,
                                                       int aloitusLvl) const {
    BigDouble price;
    for (int i = 0; i < multibuyMaara; ++i) price += PriceOfLevel(karttaKategoriaInd, aloitusLvl + i);
    return price;
}

BigDouble KarttaObjAliakset::KategorianHintaKerroinLevelilla(int karttaKategoriaInd, int level) const {
    return GetSafe(HaeKategoria(karttaKategoriaInd).upgradeTiedot.milestonePriceMultipliers,
                   HaeLeveliaVastaavaMileStoneInd(level));
}

BigDouble KarttaObjAliakset::MilestoneEtujenKerroinLevelilla(int level) const {
    return HaeLeveliaVastaavaMilestone(level).hintakerroin;
}

// -- flames --

BigDouble KarttaObjAliakset::LiekkejaHinnalla(const BigDouble& hinta) const {
    return hinta * (1 / hintaliekkisuhde);
}

BigDouble KarttaObjAliakset::FlamesOfLevel(int karttaKategoriaInd, int level) const {
    const int generation = HaeLeveliaVastaavaMileStoneInd(level) + 1;
    return LiekkejaHinnalla(PriceOfLevel(karttaKategoriaInd, level)) *
           UpgradeControl::Instance()->FlameMultiplier(static_cast<KarttaUpgradeTyypit>(karttaKategoriaInd),
                                                       generation);
}

BigDouble KarttaObjAliakset::HaeMultibuyKategoriaLiekkiKertyma(int karttaKategoriaInd, int multibuyMaara,
                                                               int aloitusLvl) const {
    BigDouble flames;
    for (int i = 0; i < multibuyMaara; ++i) flames += FlamesOfLevel(karttaKategoriaInd, aloitusLvl + i);
    return flames;
}

BigDouble KarttaObjAliakset::TotalLiekkimaaraUpgradeilla(const std::vector<int>& lvls) const {
    BigDouble flames;
    for (int i = 0; i < std::ssize(lvls); ++i) flames += HaeMultibuyKategoriaLiekkiKertyma(i, lvls[i], 0);
    return flames;
}

int KarttaObjAliakset::CalculateLevelsNeededToReachFlames(int category, const BigDouble& targetFlames,
                                                          int startLevel) const {
    int levels = 0;
    for (BigDouble flames; flames < targetFlames && startLevel + levels < HaeKategoria(category).maxLevel; ++levels) {
        flames += FlamesOfLevel(category, startLevel + levels);
    }
    return levels;
}

// -- milestones --

int KarttaObjAliakset::HaeLeveliaVastaavaMileStoneInd(int level) const {
    int milestone = 0;
    for (int i = 0; i < std::ssize(milestoneRewards); ++i) {
        if (milestoneRewards[i].vaadittuLevel <= level) milestone = i;
    }
    return milestone;
}

const MilestoneRewardKartta& KarttaObjAliakset::HaeLeveliaVastaavaMilestone(int level) const {
    return milestoneRewards.at(HaeLeveliaVastaavaMileStoneInd(level));
}

const MilestoneRewardKartta& KarttaObjAliakset::HaeLeveliaVastaavaSeuraavaMileStone(int level) const {
    return GetSafe(milestoneRewards, HaeLeveliaVastaavaMileStoneInd(level) + 1);
}

int KarttaObjAliakset::LevelsToNextMilestone(int level) const {
    return HaeLeveliaVastaavaSeuraavaMileStone(level).vaadittuLevel - level;
}

float KarttaObjAliakset::ProsenttiSeuraavaanMilestoneen(int level) const {
    const int from = HaeLeveliaVastaavaMilestone(level).vaadittuLevel;
    const int to = HaeLeveliaVastaavaSeuraavaMileStone(level).vaadittuLevel;
    return to == from ? 1 : Clamp01(static_cast<float>(level - from) / static_cast<float>(to - from));
}
