// The save remembers how many ores the mine's levels took, so that their number may change: whoever is in the middle of
// a level keeps the share of it that he has done.

#include <algorithm>
#include <cmath>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/save/SaveHistory.h"
#include "core/save/SaveResolver.h"
#include "core/save/SaveS.h"
#include "core/save/SavedProgress.h"
#include "engine/app/Log.h"
#include "mine/Kaivos.h"
#include "mine/data/MineData.h"

namespace {

constexpr const char* LENGTHS = "LevelLengths";

// The last level of a row and the ores that finish each, then those of the next row.
using Lengths = std::vector<int>;

// Those of the time when saves remembered none yet.
struct EarlierLevels {
    Lengths lengths;
    FIELDS(lengths)
};
const DataFile<EarlierLevels> earlierLevels("mine/earlier-levels");

Lengths LengthsOfToday() {
    Lengths lengths;
    for (const MineLevelData& row : DataControl::MineData().MineLevelValues()) {
        lengths.insert(lengths.end(), {row.lastActiveLevel, row.requiredBlocks});
    }
    return lengths;
}

int OresOfLevel(const Lengths& lengths, int level) {
    if (DataControl::Kaivos().IsSpecialLevel(level)) return DataControl::MineData().OresOfLevel(level);
    std::size_t row = 0;
    while (row + 3 < lengths.size() && lengths[row] < level) row += 2;
    return lengths.at(row + 1);
}

// A damaged save may have half a row, or levels without ores.
bool MakeSense(const Lengths& lengths) {
    return lengths.size() % 2 == 0 && std::ranges::all_of(lengths, [](int number) { return number > 0; });
}

double OresBefore(const Lengths& lengths, int level) {
    double ores = 0;
    for (int i = 1; i < level; ++i) ores += OresOfLevel(lengths, i);
    return ores;
}

// Does nothing where the save doesn't fit the levels of that time: its level begins anew.
void KeepShareOfLevel(const Lengths& before, const Lengths& today) {
    if (!SaveS::HasKey(SavedProgress::MINE_XP)) return;  // nobody has played yet
    const int level = std::min(SaveS::GetInt(SavedProgress::MINE_LEVEL, 1), DataControl::MineData().maxLevel);
    const int ores = OresOfLevel(before, level), oresToday = OresOfLevel(today, level);
    const double done = SaveS::GetDouble(SavedProgress::MINE_XP) - OresBefore(before, level);
    if (done < 0 || done > ores) return;
    const double doneToday = std::floor(done * oresToday / ores);
    SaveS::SetKey(SavedProgress::MINE_XP, OresBefore(today, level) + doneToday);
    Log::Info("Of level {}, {} of {} ores are done, no more {} of {}", level, doneToday, oresToday, done, ores);
}

}  // namespace

void SaveResolver::ResolveLevelLengths() {
    const Lengths today = LengthsOfToday();
    const bool isEarly = !SaveS::HasKey(LENGTHS) && !PeliControl::IsEvent && !SaveHistory::HasLostSomething();
    const Lengths before = isEarly ? earlierLevels->lengths : SaveS::GetIntArray(LENGTHS);
    // Damage may have left only the start of it: that doesn't say that anything has changed.
    const bool isStart = std::ranges::mismatch(before, today).in1 == before.end();
    if (!isStart && MakeSense(before)) KeepShareOfLevel(before, today);
    SaveS::SetArray(LENGTHS, today);
}
