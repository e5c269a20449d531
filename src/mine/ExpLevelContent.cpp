#include "mine/ExpLevelContent.h"

#include <stdexcept>

#include "core/DataControl.h"
#include "engine/app/Log.h"
#include "mine/data/MineShopData.h"

BigDouble ExpLevelContent::PriceOfLevel(int targetLvl) const {
    int steps = targetLvl - 1;
    switch (hintalaskenta) {
        case ExpLevelHintalaskenta::eksponentiaalinen:
            return basePrice * BigDouble::Pow(multiplier, steps);
        case ExpLevelHintalaskenta::lineaarinen:
            return basePrice + lisays * steps;
        case ExpLevelHintalaskenta::potenssi:
            return basePrice + BigDouble::Pow(steps, multiplier);
    }
    throw std::logic_error("there is no such way to reckon prices");
}

BigDouble ExpLevelContent::PriceOfLevels(int startLevel, int levelsToBuy) const {
    if (hintalaskenta == ExpLevelHintalaskenta::eksponentiaalinen) {
        return BigDouble::SumGeometricSeries(levelsToBuy, basePrice, multiplier, startLevel);
    }
    BigDouble sum;
    for (int i = 1; i <= levelsToBuy; ++i) sum += PriceOfLevel(startLevel + i);
    return sum;
}

BigDouble ExpLevelContent::EtuOfLevel(int targetLvl) const {
    if (milestoneType != MilestoneType::localFull) {
        return baseEtu + yksikkoEtu * (targetLvl * GetMineUpgradeMilestones(true).HaeEtujenKerroinLevelilla(targetLvl));
    }
    BigDouble etu = baseEtu;
    for (std::size_t i = 0; i < milestone.size(); ++i) {
        const LevelMilestone& reached = milestone[i];
        if (i > 0 && targetLvl < reached.vaadittavaLvl) break;
        int end = i + 1 < milestone.size() ? milestone[i + 1].vaadittavaLvl : maxLvl;
        etu += reached.increment * (std::min(end, targetLvl) - reached.vaadittavaLvl) + reached.bonus;
    }
    return etu;
}

BigDouble ExpLevelContent::EtuIncrementSeuraavaanLeveliin(int targetLvl) const {
    return EtuIncrementValittuunLeveliin(targetLvl, targetLvl + 1);
}

BigDouble ExpLevelContent::EtuIncrementValittuunLeveliin(int nykyinenLvl, int targetLvl) const {
    return EtuOfLevel(targetLvl) - EtuOfLevel(nykyinenLvl);
}

LevelInfo ExpLevelContent::GetLevelInfo(int targetLvl) const {
    return {targetLvl, EtuOfLevel(targetLvl), PriceOfLevel(targetLvl)};
}

int ExpLevelContent::AffordableLevels(int level, const BigDouble& coins) const {
    return BigDouble::AffordGeometricSeries(coins, basePrice, multiplier, level).ToInt();
}

ExpLevelContent ExpLevelContent::InTier(BigDouble priceFactor, BigDouble etuFactor, double newMultiplier) const {
    ExpLevelContent later = *this;
    later.basePrice *= priceFactor;
    later.baseEtu *= etuFactor;
    later.yksikkoEtu *= etuFactor;
    for (LevelMilestone& full : later.milestone) {
        full.increment *= etuFactor;
        full.bonus *= etuFactor;
    }
    if (multiplier == 0) later.multiplier = newMultiplier;
    return later;
}

float ExpLevelContent::ProsenttiNextMilestone(int targetLvl) const {
    return MilestoneLevels().ProsenttiSeuraavaanMilestoneen(targetLvl, maxLvl);
}

float ExpLevelContent::ProgressWith(int level, int levelsMore) const {
    return levelsMore >= LevelsToNextMilestone(level) ? 1 : ProsenttiNextMilestone(level + levelsMore);
}

int ExpLevelContent::TotalLevelsOfMilestone(int targetLevel) const {
    return MilestoneLevels().TotalLevelsOfMilestone(targetLevel, maxLvl);
}

int ExpLevelContent::LevelsToNextMilestone(int currentLevel) const {
    return MilestoneLevels().LevelsToNextMilestone(currentLevel, maxLvl);
}

bool ExpLevelContent::IsValidMilestone() const {
    bool full = milestoneType == MilestoneType::localFull;
    return full ? !milestone.empty() : !GetMineUpgradeMilestones(false).milestones.empty();
}

const MineUpgradeMilestones& ExpLevelContent::GetMineUpgradeMilestones(bool logError) const {
    static const MineUpgradeMilestones none;
    if (milestoneType == MilestoneType::global) return DataControl::MineShopData().globalMilestones;
    if (milestoneType == MilestoneType::localSimple) return milestoneSimple;
    if (milestoneType == MilestoneType::preset && milestonePreset) return milestonePreset->milestones;
    if (logError) Log::Error("Milestone error!");
    return none;
}

MineUpgradeMilestones ExpLevelContent::MilestoneLevels() const {
    if (milestoneType != MilestoneType::localFull) return GetMineUpgradeMilestones(true);
    MineUpgradeMilestones levels;
    for (const LevelMilestone& full : milestone) levels.milestones.push_back({full.vaadittavaLvl});
    return levels;
}
