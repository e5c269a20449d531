#include "mine/ExpLevelContent.h"

#include <stdexcept>

#include "core/DataControl.h"
#include "engine/app/Log.h"
#include "mine/Kaivos.h"
#include "mine/MineShopData.h"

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
    int reached = MilestoneOfLevel(targetLvl);
    if (milestoneType != MilestoneType::localFull) {
        double factor = 1;
        for (int i = 0; i <= reached; ++i) factor *= SimpleMilestones()[i].etukerroin;
        return baseEtu + yksikkoEtu * (targetLvl * factor);
    }
    BigDouble etu = baseEtu;
    for (int i = 0; i <= reached; ++i) {
        int levels = std::min(LevelOfMilestone(i + 1), targetLvl) - milestone[i].vaadittavaLvl;
        etu += milestone[i].increment * levels + milestone[i].bonus;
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

float ExpLevelContent::ProsenttiNextMilestone(int targetLvl) const {
    int total = TotalLevelsOfMilestone(targetLvl);
    int start = LevelOfMilestone(std::max(MilestoneOfLevel(targetLvl), 0));
    return total == 0 ? 1 : float(targetLvl - start) / total;
}

int ExpLevelContent::TotalLevelsOfMilestone(int targetLevel) const {
    int current = std::max(MilestoneOfLevel(targetLevel), 0);
    return LevelOfMilestone(current + 1) - LevelOfMilestone(current);
}

int ExpLevelContent::LevelsToNextMilestone(int currentLevel) const {
    int next = MilestoneOfLevel(currentLevel) + 1;
    return (next >= MilestoneCount() - 1 ? maxLvl : LevelOfMilestone(next)) - currentLevel;
}

int ExpLevelContent::MilestoneCount() const {
    bool full = milestoneType == MilestoneType::localFull;
    return static_cast<int>(full ? milestone.size() : SimpleMilestones().size());
}

int ExpLevelContent::LevelOfMilestone(int ind) const {
    if (ind >= MilestoneCount()) return maxLvl;
    return milestoneType == MilestoneType::localFull ? milestone[ind].vaadittavaLvl
                                                     : SimpleMilestones()[ind].vaadittuLvl;
}

int ExpLevelContent::MilestoneOfLevel(int lvl) const {
    int next = 0;
    while (next < MilestoneCount() && LevelOfMilestone(next) <= lvl) ++next;
    return next - 1;
}

const std::vector<MineUpgradeMilestone>& ExpLevelContent::SimpleMilestones() const {
    static const std::vector<MineUpgradeMilestone> none;
    if (milestoneType == MilestoneType::global) return DataControl::Kaivos().MineShopData().globalMilestones.milestones;
    if (milestoneType == MilestoneType::localSimple) return milestoneSimple.milestones;
    return milestonePreset ? milestonePreset->milestones.milestones : none;
}
