#pragma once

#include <vector>

#include "core/InitPCComponent.h"

// A pile of gold bars. They are shown one after the other, from the lowest row up.
class GoldStack : public Component {
public:
    void SetGoldBars(int barsToSet);
    int BarCount() const { return static_cast<int>(goldBars.size()); }

private:
    std::vector<Ref<GameObject>> goldBars;
    FIELDS(goldBars)
    COMPONENT(GoldStack, Component)
};

// Up to that much gold, so many bars more than its share: the first ones come soon.
struct FasterBuildStep {
    int tillGoldAmount = 0, barsToBuildFaster = 0;
    FIELDS(tillGoldAmount, barsToBuildFaster)
};

// The stacks beside an event's mine, which grow with the player's gold. All of them lie there when he has as much as
// the first of the leaderboard ends with.
class GoldStacksBuilder : public InitPCComponent {
public:
    void Init() override;
    void BuildStacks(int playerGold);

private:
    void BuildStacksByInventoryGold();

    std::vector<Ref<GoldStack>> goldStacks;
    std::vector<FasterBuildStep> fasterBuildSteps;
    FIELDS(goldStacks, fasterBuildSteps)
    COMPONENT(GoldStacksBuilder, InitPCComponent)
};
