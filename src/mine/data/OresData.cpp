#include "mine/data/OresData.h"

#include <optional>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "foundation/lists/Lists.h"
#include "foundation/lists/RandomPicks.h"
#include "mine/Kaivos.h"
#include "mine/LevelContentCap.h"
#include "mine/MineValues.h"
#include "mine/data/MineData.h"
#include "progression/cards/CardNotices.h"

template Asset<OresData> LoadAsset(const std::string& name);

namespace {

// What the ores of a level give on average.
template <class Value>
BigDouble MeanOfLevel(int level, Value valueOf) {
    const OresData& set = DataControl::OresData();
    MinMaxInt range = set.NykyistenResurssienInd(level);
    BigDouble sum;
    for (int i = range.min; i <= range.max; ++i) sum += valueOf(GetSafe(set.ores, i));
    return sum / (range.max - range.min + 1);
}

std::vector<const Artifact*> ArtifactsOf(const OresData& set, Rarity rarity) {
    std::vector<const Artifact*> found;
    for (const Artifact& artifact : set.extrat) {
        if (artifact.rarity == rarity) found.push_back(&artifact);
    }
    return found;
}

template <class T>
const T* WithName(const std::vector<T>& ores, const std::string& name) {
    auto ore = std::ranges::find_if(ores, [&](const T& o) { return o.nimi.key == name || o.LabelTeksti() == name; });
    return ore == ores.end() ? nullptr : &*ore;
}

}  // namespace

float RarityArtifactData::Chance() const {
    return initialTn * std::max(1.0f, UpgradeControl::Instance()->artifactChanceMultiplier);
}

const OreData& OresData::GetRandomOreByLevel(int level, bool allowSpecialOres, bool allowArtifacts) const {
    if (allowSpecialOres && !specialLevelOret.empty()) {
        bool hasGold = PeliControl::IsEvent && BoolFromChance(UpgradeControl::Instance()->goldChance);
        if (DataControl::Kaivos().IsSpecialLevel(level) || hasGold) return GetSpecialOre(level);
    }
    if (const Artifact* artifact = allowArtifacts ? GetRandomArtifact() : nullptr) return *artifact;

    MinMaxInt range = NykyistenResurssienInd(level);
    if (!PeliControl::IsEvent) return GetSafe(ores, range.RandomRealValue());
    // In an event, restarting the game doesn't bring another ore.
    const auto oresMined = static_cast<std::int64_t>(DataControl::Kaivos().level->CurrentLevelXP());
    const std::int64_t position = oresMined + std::int64_t{level} * 100;
    return GetSafe(ores, SeededRandom(position).Range(range.min, range.max + 1));
}

const SpecialOre& OresData::GetSpecialOre(int level) const {
    if (PeliControl::IsEvent) return GetRandomSpecialOre();
    SpecialOreType type = specialLevelData.GetSpecialOreType(level);
    if (const SpecialOre* ore = FindBy(specialLevelOret, &SpecialOre::specialResurssiTyyppi, type)) return *ore;
    Log::Error("Special ore type {} not found in special level ores! Returning first special ore", EnumName(type));
    return GetRandomSpecialOre();
}

const Artifact* OresData::GetRandomArtifact() const {
    if (!useArtifacts) return nullptr;
    const UpgradeControl& upgrades = *UpgradeControl::Instance();
    float factor = DataControl::Kaivos().ProfitPowerupPaalla() ? std::max(1.0f, upgrades.hmArtifactTNIncrease) : 1;
    for (const RarityArtifactData& chance : artifactRarityData) {
        if (Random::Value() >= factor * chance.Chance()) continue;
        CardNotices::OnKorttiKaytetty(CardType::artifactChanceBoost);
        return ArvoRaritynArtifacteista(chance.rarity);
    }
    return nullptr;
}

const Artifact* OresData::ArvoRaritynArtifacteista(Rarity rarity) const {
    return GetRandomOrDefault(ArtifactsOf(*this, rarity));
}

BigDouble OresData::RarityArtifactinKeskimaarainenArvo(Rarity rarity) const {
    const std::vector<const Artifact*> artifacts = ArtifactsOf(*this, rarity);
    BigDouble sum;
    for (const Artifact* artifact : artifacts) sum += ResurssitExtensions::Arvo(*artifact);
    return artifacts.empty() ? 0 : sum / static_cast<double>(artifacts.size());
}

const OreData& OresData::GetOreByIndex(OreType oreType, int index) const {
    if (oreType == OreType::special) return GetSafe(specialLevelOret, index);
    if (oreType == OreType::artifact) return GetSafe(extrat, index);
    return GetSafe(ores, index);
}

const OreData* OresData::GetOreByName(const std::string& name) const {
    if (const Artifact* artifact = WithName(extrat, name)) return artifact;
    if (const SpecialOre* special = WithName(specialLevelOret, name)) return special;
    return WithName(ores, name);
}

MinMaxInt OresData::NykyistenResurssienInd() const {
    return NykyistenResurssienInd(DataControl::PC().MineLevel());
}

MinMaxInt OresData::NykyistenResurssienInd(int kaivosLvl) const {
    const MineData& mine = DataControl::MineData();
    int unlocked = mine.OrejaAvattu(kaivosLvl);
    return {std::max(0, unlocked - mine.maxOreCountPerLevel), unlocked - 1};
}

BigDouble OresData::GetAverageHpOfLevel(int level) const {
    return MeanOfLevel(level, [&](const Ore& ore) { return ore.BaseHPAtLevel(level); }) *
           DataControl::MineData().LevelinBlockvahvuuskasvu(level);
}

BigDouble OresData::GetAverageHpOfLevel() const {
    return GetAverageBaseHpOfLevel() * DataControl::Kaivos().mineValues->OreHPLevelMultiplier;
}

BigDouble OresData::GetAverageBaseHpOfLevel() const {
    return MeanOfLevel(DataControl::PC().MineLevel(), [](const Ore& ore) { return ore.BaseHP(); });
}

std::pair<BigDouble, BigDouble> OresData::GetAverageHpAndValueOfLevel(int level, bool includeCards) const {
    BigDouble multiplier = DataControl::MineData().CalculateLevelMultiplier(level);
    BigDouble hp = MeanOfLevel(level, [](const Ore& ore) { return ore.BaseHP(); }) * multiplier;
    BigDouble value = MeanOfLevel(level, [](const Ore& ore) { return ore.BaseValue(); }) * multiplier *
                      ResurssitExtensions::CurrentValueMultiplier();
    return {hp, includeCards ? value * UpgradeControl::Instance()->CaptainCluckExpectedValueMultiplier() : value};
}

std::pair<BigDouble, BigDouble> OresData::GetAverageHpAndValueOfLevel(bool includeSpecialOres,
                                                                      bool includeCards) const {
    const Kaivos& kaivos = DataControl::Kaivos();
    if (includeSpecialOres && kaivos.IsSpecialLevel()) {
        const SpecialOre& ore = GetRandomSpecialOre();
        return {ore.MaxHP(), includeCards ? ResurssitExtensions::ArvoWithBoosts(ore) : ResurssitExtensions::Arvo(ore)};
    }
    auto [hp, value] = GetAverageHpAndValueOfLevel(DataControl::PC().MineLevel(), includeCards);
    if (PeliControl::IsEvent && includeCards) {
        double gold = UpgradeControl::Instance()->goldChance;
        value = value * (1 - gold) + ResurssitExtensions::ArvoWithBoosts(GetRandomSpecialOre()) * gold;
    }
    return {hp, value};
}

BigDouble OresData::HaeLevelinKeskiarvollinenArvokertyma(int level) const {
    const MineData& mine = DataControl::MineData();
    return MeanOfLevel(level, [](const Ore& ore) { return ore.BaseValue(); }) * mine.LevelinBlockarvokasvu(level) *
           mine.GetDataForMineLevel(level).requiredBlocks;
}

BigDouble OresData::HaeOdotusarvo() const {
    int level = DataControl::PC().MineLevel();
    return MeanOfLevel(level, [](const Ore& ore) { return ore.BaseValue(); }) /
           MeanOfLevel(level, [](const Ore& ore) { return ore.BaseHP(); });
}
