#include "mine/LevelContent.h"

#include <algorithm>
#include <cmath>

#include "foundation/numbers/Numbers.h"
#include "foundation/texts/D.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"

LevelContent::LevelContent(int levels, int initLvl) : maxLevel(levels), level(initLvl), totalXP(initLvl) {}

LevelContent::LevelContent(std::vector<double> xpTable, int initLevel, double initXP)
    : xpTable(std::move(xpTable)), maxLevel(static_cast<int>(this->xpTable.size())), level(initLevel) {
    InitXP(initXP);
}

LevelContent::LevelContent(double baseXP, float xpMultiplier, int maxLevel, int initLevel, double initXP)
    : LevelContent(GenerateXPTable(baseXP, xpMultiplier, maxLevel), initLevel, initXP) {}

LevelContent::LevelContent(const LevelContent& toBeCloned)
    : OnXPAdded(toBeCloned.OnXPAdded),
      xpTable(toBeCloned.xpTable),
      maxLevel(toBeCloned.maxLevel),
      level(toBeCloned.level),
      totalXP(toBeCloned.totalXP),
      currentLevelXP(toBeCloned.currentLevelXP) {}

std::vector<double> LevelContent::GenerateXPTable(double baseXP, float xpMultiplier, int maxLevel) {
    std::vector<double> table(maxLevel);
    for (int i = 1; i < maxLevel; ++i) table[i] = baseXP * std::pow(double(xpMultiplier), i);
    return table;
}

void LevelContent::InitXP(double xp) {
    totalXP = xp;
    if (IsMaxLevel()) return;
    double needed = XPNeeded(0, level);
    if (totalXP < needed || totalXP > needed + TotalXpOfLevel()) {
        Log::Warning("Level {}. Loaded XP {} is too high, correcting to the start of current level {}", level, totalXP,
                     needed);
        totalXP = needed;
    }
    currentLevelXP = totalXP - needed;
}

void LevelContent::SetLevel(int newLevel) {
    level = newLevel;
    currentLevelXP = 0;
}

double LevelContent::XPTillNextLevel() const {
    return IsMaxLevel() ? 1 << 30 : std::max(0.0, XPOfLevel(level) - currentLevelXP);
}

double LevelContent::XPNeeded(int startLevel, int endLevel) const {
    double sum = 0;
    for (int i = startLevel; i < std::min(endLevel, maxLevel); ++i) sum += XPOfLevel(i);
    return sum;
}

double LevelContent::XPNeeded(int endLevel) const {
    return std::max(0.0, XPNeeded(level, endLevel) - currentLevelXP);
}

float LevelContent::LevelProgressPercentage() const {
    // A level that takes nothing is done.
    return TotalXpOfLevel() == 0 ? 1 : Clamp01(static_cast<float>(currentLevelXP / TotalXpOfLevel()));
}

std::string LevelContent::ProgressString() const {
    if (IsMaxLevel()) return Localization::FromKey("max level");
    return Format(currentLevelXP) + "/" + Format(TotalXpOfLevel());
}

std::string LevelContent::ToString() const {
    return fmt::format("{{ level: {}, total xp: {}, level xp {} }}", level, totalXP, currentLevelXP);
}

void LevelContent::PrintXpTable() const {
    std::string table;
    for (int i = 1; i < maxLevel; ++i) table += fmt::format("{}: {}\n", i, XPOfLevel(i));
    D::Log(table);
}

void LevelContent::AddXP(double xp) {
    if (IsMaxLevel()) return;
    totalXP += xp;
    while (xp > 0 && !IsMaxLevel()) {
        double missing = XPTillNextLevel();
        if (xp < missing) {
            currentLevelXP += xp;
            break;
        }
        LevelUp();
        xp -= missing;
    }
    OnXPAdded();
}

void LevelContent::SetXP(double targetXP) {
    if (targetXP < totalXP) {
        Log::Error("LevelContent.SetXP: targetXP {} is lower than currentXP {}!", targetXP, totalXP);
    } else if (targetXP > totalXP) {
        AddXP(targetXP - totalXP);
    }
}

void LevelContent::AddLevel() {
    if (!IsMaxLevel()) AddXP(XPTillNextLevel());
}

void LevelContent::AddLevels(int levels, bool eventForEachLevelUp) {
    int count = std::min(levels, maxLevel - level);
    if (count <= 0) return;
    totalXP += XPTillNextLevel() + XPNeeded(level + 1, level + count);
    if (eventForEachLevelUp) {
        for (int i = 0; i < count; ++i) LevelUp();
    } else {
        SetLevel(level + count);
        OnLevelUp(*this);
    }
    OnXPAdded();
}

void LevelContent::AddLevelsToMax() {
    AddLevels(maxLevel - level, true);
}

void LevelContent::LevelUp() {
    SetLevel(level + 1);
    OnLevelUp(*this);
}

void LevelContent::ResetTo(int newLevel, int xp) {
    SetLevel(newLevel);
    totalXP = xp;
}
