// Ores by the dozen, or by the million: a strong blow, a big explosive or a night away mines them all at once. Nothing
// here goes ore by ore, but level by level, with what a level's ores take and pay on average.

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "economy/UpgradeControl.h"
#include "mine/Kaivos.h"
#include "mine/LevelContentCap.h"
#include "mine/MineData.h"
#include "mine/OreStats.h"
#include "mine/OresData.h"
#include "tasks/TaskController.h"

namespace {

// Very many ores far from any wall are counted by fifty levels at once. These pay nothing: they are worth next to
// nothing beside the last ones.
constexpr int MANY_ORES = 5000;
constexpr int FAR_AWAY = 200;
constexpr int LEAP = 50;

// What is left of an average ore that an earthquake has cracked.
constexpr float CRACKED_ORE = 0.3f;

// How many ores of that strength the damage breaks.
int OresBrokenBy(const BigDouble& damage, const BigDouble& hp, int atMost) {
    return BigDouble::Clamp(damage / hp, 0, std::max(atMost, 0)).ToInt();
}

}  // namespace

MultioreResult Kaivos::MineMultioresByDmgSurplus(BigDouble dmgSurplus, int maxAllowed, bool continueFrozen,
                                                 bool continueAtBossLevel, bool continueAtMaxLevel) {
    const OresData& ores = DataControl::OresData();
    const BigDouble averageHp = ores.GetAverageHpOfLevel();
    if (IsMaxLevel() || averageHp <= 0 || averageHp > dmgSurplus) return {};

    const int startLevel = level->Level();
    const int startXp = static_cast<int>(level->CurrentLevelXP());
    AbilityEarthquake& earthquake = UpgradeControl::Instance()->EarthquakeAbility;
    const int crackedOres = PeliControl::IsEvent ? earthquake.OresLeft() : 0;
    const int firstFrozen = DataControl::MineData().MaxUnfrozenLevel() + 1, bossLevel = NextBossLevel();
    const int limit = std::min({firstFrozen, bossLevel, MaxLevel()});
    MultioreResult result;

    const auto oresOfLeap = [&] { return BigDouble(level->XPNeeded(level->Level() + LEAP)).ToInt(); };
    const auto isLeapDue = [&] {
        return maxAllowed - result.oresMined - oresOfLeap() > MANY_ORES && limit - LEAP - level->Level() > FAR_AWAY &&
               dmgSurplus / ores.GetAverageHpOfLevel(level->Level() + LEAP) > MANY_ORES * 10;
    };
    while (isLeapDue()) {
        result.oresMined += oresOfLeap();
        level->AddLevels(LEAP, true);
    }

    int crackedLeft = crackedOres;
    int toNextLevel = 0;
    BigDouble hp, value;
    const auto lookAtLevel = [&] {
        std::tie(hp, value) = ores.GetAverageHpAndValueOfLevel(true, true);
        toNextLevel = BigDouble(level->XPTillNextLevel()).ToInt();
        hp = CalculateLevelAverageHpWithEarthquake(hp, toNextLevel, crackedLeft);
    };
    const auto mine = [&](int count, const BigDouble& hpOfEach) {
        result.coins += value * count;
        result.damageDealt += hpOfEach * count;
        result.oresMined += count;
        dmgSurplus -= hpOfEach * count;
        crackedLeft = std::max(crackedLeft - count, 0);
    };
    lookAtLevel();
    while (level->Level() < limit && hp > 0 && dmgSurplus > hp) {
        const int count = OresBrokenBy(dmgSurplus, hp, std::min(toNextLevel, maxAllowed - result.oresMined - 1));
        if (count < 1) break;
        mine(count, hp);
        if (count < toNextLevel) {
            level->AddXP(count);
            break;
        }
        level->AddLevel();
        lookAtLevel();
    }

    // Before a wall the work goes on, though nothing is learnt there.
    const int reached = level->Level();
    const bool isFrozen = reached >= firstFrozen;
    if ((isFrozen && continueFrozen) || (reached == bossLevel && continueAtBossLevel) ||
        (reached == MaxLevel() && continueAtMaxLevel)) {
        const BigDouble cost = isFrozen ? hp + hp / OreStats::FrozenLayerMaxHPDivisor : hp;
        if (cost > 0) mine(OresBrokenBy(dmgSurplus, cost, maxAllowed - result.oresMined - 1), cost);
    }

    if (result.oresMined > 0) {
        if (PeliControl::IsEvent) {
            result.gold = DataControl::MineData().GoldFromOres(startLevel, reached, startXp,
                                                               static_cast<int>(level->CurrentLevelXP()), true);
            for (int i = crackedLeft; i < crackedOres; ++i) earthquake.Use();
        }
        HandleOresMinedInBulk(result.oresMined, startLevel, reached);
    }
    result.levelsGained = reached - startLevel;
    return result;
}

BigDouble Kaivos::CalculateLevelAverageHpWithEarthquake(const BigDouble& averageHp, int oresToLevelUp,
                                                        int earthQuakeOres) {
    if (oresToLevelUp <= 0 || earthQuakeOres <= 0) return averageHp;
    const int cracked = std::min(oresToLevelUp, earthQuakeOres);
    return averageHp * ((cracked * CRACKED_ORE + (oresToLevelUp - cracked)) / oresToLevelUp);
}

MultioreResult Kaivos::MineMultioresByCount(int oreCount, bool allowFrozenXp) {
    const OresData& ores = DataControl::OresData();
    const MineData& mineData = DataControl::MineData();
    const int startLevel = level->Level();
    const int startXp = static_cast<int>(level->CurrentLevelXP());
    const int limit =
        std::min({allowFrozenXp ? MaxLevel() : mineData.MaxUnfrozenLevel() + 1, NextBossLevel(), MaxLevel()});
    const auto toNextLevel = [&] { return BigDouble(level->XPTillNextLevel()).ToInt(); };
    MultioreResult result;

    while (oreCount - result.oresMined > MANY_ORES && limit - level->Level() > FAR_AWAY) {
        const int before = level->Level();
        result.oresMined += toNextLevel();
        level->AddLevel();
        if (level->Level() == before) break;
    }
    while (result.oresMined < oreCount) {
        const auto [hp, value] = ores.GetAverageHpAndValueOfLevel(true, true);
        const int left = oreCount - result.oresMined, before = level->Level();
        int count = before < limit ? std::min(toNextLevel(), left) : left;
        if (before < limit) {
            if (count == toNextLevel()) {
                level->AddLevel();
            } else {
                level->AddXP(count);
            }
            // Where neither ores nor levels move, the rest is mined without learning.
            if (count == 0 && level->Level() == before) count = left;
        }
        result.coins += value * count;
        result.damageDealt += hp * count;
        result.oresMined += count;
    }
    if (result.oresMined <= 0) return {};

    result.levelsGained = level->Level() - startLevel;
    if (PeliControl::IsEvent) {
        result.gold =
            mineData.GoldFromOres(startLevel, level->Level(), startXp, static_cast<int>(level->CurrentLevelXP()), true);
    }
    HandleOresMinedInBulk(result.oresMined, startLevel, level->Level());
    OnOresMined(result.oresMined);
    if (result.levelsGained > 0) OnLevelsUp(result.levelsGained);
    return result;
}

void Kaivos::HandleOresMinedInBulk(int oresMined, int startLevel, int endLevel) {
    const OresData& ores = DataControl::OresData();
    const SpecialOre& specialOre = ores.GetRandomSpecialOre();
    const auto tellOfEach = [&](const OreData& ore, int count) {
        if (!OnEveryOreMined.HasListeners()) return;
        for (int i = 0; i < count; ++i) OnEveryOreMined(ore, false);
    };
    int left = oresMined, specialLevels = 0;
    std::map<int, double> minedOfOre;
    for (int l = startLevel; l < endLevel && left > 0; ++l) {
        const int count = std::min(BigDouble(level->XPOfLevel(l)).ToInt(), left);
        left -= count;
        if (IsSpecialLevel(l)) {
            ++specialLevels;
            tellOfEach(specialOre, count);
            continue;
        }
        const MinMaxInt range = ores.NykyistenResurssienInd(l);
        const double share = double(count) / std::max(range.max - range.min + 1, 1);
        for (int i = range.min; i <= range.max; ++i) {
            minedOfOre[i] += share;
            tellOfEach(ores.GetOreByIndex(OreType::normal, i), static_cast<int>(std::ceil(share)));
        }
    }
    TaskController& tasks = *TaskController::Instance();
    if (specialLevels > 0) specialOre.SetTotalMined(specialOre.TotalMined() + specialLevels);
    for (const auto& [index, count] : minedOfOre) {
        const OreData& ore = ores.GetOreByIndex(OreType::normal, index);
        ore.SetTotalMined(ore.TotalMined() + static_cast<int>(count));
        tasks.TaskPiste(TaskTyyppi::mineTiettyOre, static_cast<int>(count), false, index);
    }
    tasks.TaskPiste(TaskTyyppi::mineOres, oresMined);
}
