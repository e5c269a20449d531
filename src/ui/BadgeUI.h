#pragma once

#include <vector>

#include "core/InitPCComponent.h"
#include "engine/data/Enum.h"

class Text;

// What a badge calls the player to.
ENUM(BadgeReason, newMineShop, newSkillTrees, powerPoint, freeAutobuy, achievements, newOres, newGalaxy,
     galaxyMilestone, newCards, cardsToRaise, brains, mainTask, quests, race, passRewards, newOfficeLooks, newWardrobe)

// A small marker on a button or a tab: something waits behind it. It tells how many things that are, or "!" where
// nothing is counted.
class BadgeUI : public InitPCComponent {
public:
    void Init() override;

private:
    void Refresh();

    std::vector<BadgeReason> reasons;  // any of them will do
    FIELDS(reasons)
    COMPONENT(BadgeUI, InitPCComponent)
};
