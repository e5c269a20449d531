#pragma once

#include <vector>

#include "engine/data/Enum.h"
#include "engine/data/Fields.h"

ENUM(SpecialOreType, obsidian, eventGold, gold, blackObsidian)

// Levels on which every ore is a special one, always the last before a multiple of ten or so.
struct SpecialLevelData {
    struct LevelEntry {
        SpecialOreType type = SpecialOreType::obsidian;
        int levelsPerInterval = 1;
        int oresPerLevel = 3;
        FIELDS(type, levelsPerInterval, oresPerLevel)
    };
    // Its entries take turns.
    struct LevelRange {
        int tillLevel = 100000000;
        int interval = 10;
        std::vector<LevelEntry> levelEntries{1};
        FIELDS(tillLevel, interval, levelEntries)
    };
    std::vector<LevelRange> ranges{1};
    FIELDS(ranges)

    bool IsSpecialLevel(int level) const { return GetEntryForLevel(level) != nullptr; }
    SpecialOreType GetSpecialOreType(int level) const;
    // How many ores finish a special level; 0 for any other level.
    int GetOresForLevel(int level) const;
    // None for an ordinary level.
    const LevelEntry* GetEntryForLevel(int level) const;
};
