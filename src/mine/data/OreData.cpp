#include "mine/data/OreData.h"

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "foundation/lists/Lists.h"
#include "foundation/numbers/Numbers.h"
#include "mine/Kaivos.h"
#include "mine/MineValues.h"
#include "mine/data/MineData.h"
#include "mine/data/OresData.h"

namespace {

// Ores are never copied: each is known by where it stands.
template <class T>
int PlaceIn(const std::vector<T>& list, const OreData& ore) {
    auto place = std::ranges::find(list, &ore, [](const T& other) { return &other; });
    return place == list.end() ? -1 : static_cast<int>(place - list.begin());
}

// The newest ore of the current level, by which artifacts and special ores are measured.
const Ore& TopOre() {
    const OresData& ores = DataControl::OresData();
    return GetSafe(ores.ores, ores.NykyistenResurssienInd().max);
}

// How many of each ore were mined, by its kind.
std::vector<int>& MinedCounts(OreType type) {
    GameStats& stats = Inventory::Stats();
    if (type == OreType::artifact) return stats.artifactsMined;
    return type == OreType::special ? stats.specialOresMined : stats.resurssitMined;
}

}  // namespace

BigDouble OreData::MaxHP() const {
    return BaseHP() * DataControl::Kaivos().mineValues->OreHPLevelMultiplier;
}

int OreData::GoldAtLevel(int level) const {
    return DataControl::MineData().GoldFromOre(*this, level);
}

int OreData::TotalMined() const {
    const std::vector<int>& counts = MinedCounts(OreType());
    return ContainsIndex(counts, Ind()) ? counts[Ind()] : 0;
}

void OreData::AddMined(int count) const {
    std::vector<int>& counts = MinedCounts(OreType());
    if (!ContainsIndex(counts, Ind())) counts.resize(Ind() + 1);
    counts[Ind()] = SaturatedSum(counts[Ind()], count);
}

int Ore::Ind() const {
    return std::max(PlaceIn(DataControl::OresData().ores, *this), 0);
}

bool Ore::IsUnlockedOnCurrentGalaxy() const {
    return PlaceIn(DataControl::OresData().ores, *this) >= 0;
}

bool Ore::IsUnlocked() const {
    if (OreData::IsUnlocked()) return true;
    return IsUnlockedOnCurrentGalaxy() &&
           PlanetInd() < DataControl::MineData().OrejaAvattu(DataControl::PC().MineLevel());
}

int Ore::Unlocklevel() const {
    return DataControl::MineData().GetOreUnlockLevel(Ind());
}

int Ore::CalculationInd() const {
    const MineData& mine = DataControl::MineData();
    int newest = mine.OrejaAvattu(DataControl::PC().MineLevel()) - 1;
    return PlanetInd() - std::max(newest - mine.maxOreGrowthIndex, 0);
}

BigDouble Ore::BaseValue() const {
    const MineData& mine = DataControl::MineData();
    return mine.firstOreValue * BigDouble::Pow(mine.valueGrowthExponentBase, CalculationInd());
}

BigDouble Ore::BaseHP() const {
    return BaseHPAtLevel(DataControl::PC().MineLevel());
}

BigDouble Ore::BaseHPAtLevel(int level) const {
    const MineData& mine = DataControl::MineData();
    const UpgradeControl& upgrades = *UpgradeControl::Instance();
    // A new player's first levels grow by themselves, before there is a second ore.
    bool isFirstLevel = !PeliControl::IsEvent && level <= 4;
    double firstHP = isFirstLevel ? 20 + 5 * (level - 1) : mine.firstOreHP;
    return firstHP * BigDouble::Pow(mine.hpGrowthExponentBase, CalculationInd()) *
           upgrades.galaxyBrainOreWeakeningMultiplier / upgrades.cardOreWeakeningMultiplier;
}

int Ore::CoinObjCount() const {
    const MineData& mine = DataControl::MineData();
    int position = PlanetInd() - DataControl::OresData().NykyistenResurssienInd().min;
    bool isWellStocked = mine.OrejaAvattu(DataControl::PC().MineLevel()) >= 7;
    return std::clamp(position + 1, 1, 8) + std::max(0, position - 2) + (isWellStocked ? 1 : 0);
}

std::string Ore::ToString() const {
    return fmt::format("Ind: {}, ore: {}", Ind(), LabelTeksti());
}

int Artifact::Ind() const {
    return std::max(PlaceIn(DataControl::OresData().extrat, *this), 0);
}

BigDouble Artifact::BaseValue() const {
    return TopOre().BaseValue() * arvoKerroin * UpgradeControl::Instance()->artifactKerroin;
}

BigDouble Artifact::BaseHP() const {
    return TopOre().BaseHP() * vahvuusKerroin;
}

int Artifact::CoinObjCount() const {
    return std::max(8 * static_cast<int>(rarity) - 4, 1);
}

int SpecialOre::Ind() const {
    return std::max(PlaceIn(DataControl::OresData().specialLevelOret, *this), 0);
}

BigDouble SpecialOre::BaseValue() const {
    return TopOre().BaseValue() * arvoKerroin;
}

BigDouble SpecialOre::BaseHP() const {
    const OresData& ores = DataControl::OresData();
    if (IsAbilityGoldOre()) return ores.GetAverageBaseHpOfLevel();
    if (specialResurssiTyyppi != SpecialOreType::obsidian) return TopOre().BaseHP() * vahvuusKerroin;
    bool isOld = ores.weakenPreviouslyMinedObsidian &&
                 DataControl::Kaivos().IsLevelOnPreviousPlanet(DataControl::PC().MineLevel());
    float weakened = Clamp01(1 - UpgradeControl::Instance()->obsidianHeikennysKerroin);
    return TopOre().BaseHP() * (isOld ? 2 : vahvuusKerroin) * weakened;
}

int SpecialOre::CoinObjCount() const {
    return std::max(lentavienKolikoidenMaara.RandomRealValue(), 1);
}

bool SpecialOre::IsAbilityGoldOre() const {
    return specialResurssiTyyppi == SpecialOreType::eventGold && !DataControl::Kaivos().IsSpecialLevel();
}

std::vector<const Ore*> ResurssitExtensions::MuunnaResursseiksi(const std::vector<int>& taul) {
    std::vector<const Ore*> ores;
    for (const int ind : taul) ores.push_back(&DataControl::OresData().ores.at(ind));
    return ores;
}

BigDouble ResurssitExtensions::Arvo(const OreData& r) {
    const MineValues& values = *DataControl::Kaivos().mineValues;
    const UpgradeControl& upgrades = *UpgradeControl::Instance();
    return r.BaseValue() * values.OreValueLevelMultiplier * upgrades.KolikkoKerroin() *
           values.OreValueUpgradeMultiplier * upgrades.oreProfitMultiplier;
}

BigDouble ResurssitExtensions::ArvoWithBoosts(const OreData& r) {
    return Arvo(r) * UpgradeControl::Instance()->CaptainCluckExpectedValueMultiplier();
}

BigDouble ResurssitExtensions::CurrentValueMultiplier() {
    const UpgradeControl& upgrades = *UpgradeControl::Instance();
    return upgrades.KolikkoKerroin() * DataControl::Kaivos().mineValues->OreValueUpgradeMultiplier *
           upgrades.oreProfitMultiplier;
}
