// Statistics count ores by their places in ores.json. The save remembers which ore each place meant, so that the list
// may change: counts and claimed rewards follow their ore. One that is gone keeps them behind all others, until it is
// back.

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "core/save/SaveHistory.h"
#include "core/save/SaveResolver.h"
#include "core/save/SaveS.h"
#include "engine/app/Log.h"
#include "foundation/lists/Lists.h"
#include "mine/OreStats.h"
#include "mine/data/OresData.h"

namespace {

using Names = std::vector<std::string>;

// The lists of the time when saves remembered no names yet.
struct EarlierOres {
    Names ores, artifacts, specialOres;
    FIELDS(ores, artifacts, specialOres)
};
const DataFile<EarlierOres> earlierOres("mine/earlier-ores");

template <class T>
Names NamesOf(const std::vector<T>& ores) {
    Names names;
    for (const OreData& ore : ores) names.push_back(ore.nimi.key);
    return names;
}

std::vector<int> Move(const std::vector<int>& counts, const Names& before, const Names& now) {
    std::vector<int> moved(std::max(counts.size(), now.size()));
    for (std::size_t place = 0; place < now.size(); ++place) {
        const int old = IndexOf(before, now[place], -1);
        if (ContainsIndex(counts, old)) moved[place] = counts[old];
    }
    return moved;
}

// The ore that the player left half mined.
void MoveLastOre(OreType type, const Names& before, const Names& today) {
    std::optional<OreSaveData> last = OreSaveData::TryParse(SaveS::GetString(OreSaveData::KEY));
    if (!last || last->oreType != type) return;
    last->oreIndex = ContainsIndex(before, last->oreIndex) ? IndexOf(today, before[last->oreIndex], -1) : -1;
    if (last->oreIndex >= 0) {
        SaveS::SetKey(OreSaveData::KEY, TypeOf<OreSaveData>().Write(&*last).ToJson());
    } else {
        SaveS::DeleteKey(OreSaveData::KEY);
    }
}

// What each place meant when the save was played last. Where damage has cost it that, or a part, nothing has changed as
// far as anybody knows: the counts lie in another file, and are still right.
Names PlacesBefore(const char* key, const Names& earlier, const Names& today) {
    if (!SaveS::HasKey(key)) return PeliControl::IsEvent || SaveHistory::HasLostSomething() ? today : earlier;
    Names before = SaveS::GetStringArray(key);
    std::erase(before, "");
    const bool isStart = std::ranges::mismatch(before, today).in1 == before.end();
    return isStart ? today : before;
}

void Resolve(OreType type, const char* key, const Names& earlier, const Names& today,
             std::initializer_list<std::vector<int>*> lists) {
    const Names before = PlacesBefore(key, earlier, today);
    Names now = today;
    std::ranges::copy_if(before, std::back_inserter(now), [&](const auto& name) { return !Contains(today, name); });
    if (now != before) {
        Log::Info("{} ores have other places than before", EnumName(type));
        for (std::vector<int>* counts : lists) *counts = Move(*counts, before, now);
        MoveLastOre(type, before, today);
    }
    SaveS::SetArray(key, now);
}

}  // namespace

void SaveResolver::ResolveOrePlaces() {
    const OresData& today = DataControl::OresData();
    GameStats& stats = Inventory::Stats();
    Resolve(OreType::normal, "OrePlaces", earlierOres->ores, NamesOf(today.ores),
            {&stats.resurssitMined, &stats.palkintojaLunastettu});
    Resolve(OreType::artifact, "ArtifactPlaces", earlierOres->artifacts, NamesOf(today.extrat),
            {&stats.artifactsMined, &stats.artifactsPalkintojaLunastettu});
    Resolve(OreType::special, "SpecialOrePlaces", earlierOres->specialOres, NamesOf(today.specialLevelOret),
            {&stats.specialOresMined});
}
