#include "mine/data/SpecialLevelData.h"

#include <algorithm>

SpecialOreType SpecialLevelData::GetSpecialOreType(int level) const {
    const LevelEntry* entry = GetEntryForLevel(level);
    return entry ? entry->type : SpecialOreType::obsidian;
}

int SpecialLevelData::GetOresForLevel(int level) const {
    const LevelEntry* entry = GetEntryForLevel(level);
    return entry ? entry->oresPerLevel : 0;
}

const SpecialLevelData::LevelEntry* SpecialLevelData::GetEntryForLevel(int level) const {
    auto range = std::ranges::find_if(ranges, [&](const LevelRange& r) { return level <= r.tillLevel; });
    if (range == ranges.end() || range->interval <= 0 || range->levelEntries.empty()) return nullptr;
    int block = level / range->interval, position = level % range->interval;
    const LevelEntry& entry = range->levelEntries[block % range->levelEntries.size()];
    // The multiple of the interval itself is an ordinary level.
    bool isSpecial = position > 0 && position >= range->interval - entry.levelsPerInterval;
    return isSpecial ? &entry : nullptr;
}
