#include "events/mine/GoldStacksBuilder.h"

#include <algorithm>
#include <cmath>

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "events/EventData.h"
#include "events/leaderboard/EventLeaderboards.h"

DEFINE_COMPONENT(GoldStack)
DEFINE_COMPONENT(GoldStacksBuilder)

void GoldStack::SetGoldBars(int barsToSet) {
    for (int i = 0; i < BarCount(); ++i) goldBars[i]->SetActive(i < barsToSet);
}

void GoldStacksBuilder::Init() {
    DataControl::Inventory().OnGoldChanged.Add(this, &GoldStacksBuilder::BuildStacksByInventoryGold);
    BuildStacksByInventoryGold();
}

void GoldStacksBuilder::BuildStacksByInventoryGold() {
    BuildStacks(DataControl::Inventory().Gold());
}

void GoldStacksBuilder::BuildStacks(int playerGold) {
    int all = 0;
    for (const Ref<GoldStack>& stack : goldStacks) all += stack->BarCount();
    int bars = 0, from = 0;
    for (const FasterBuildStep& step : fasterBuildSteps) {
        const float share = static_cast<float>(playerGold - from) / static_cast<float>(step.tillGoldAmount - from);
        bars += std::clamp(static_cast<int>(std::floor(share * step.barsToBuildFaster)), 0, step.barsToBuildFaster);
        from = step.tillGoldAmount;
    }
    const int most = DataControl::ActiveEventData().leaderboards->ranks.front().GetGoldRequiredAtEnd();
    bars += static_cast<int>(std::min(static_cast<float>(playerGold) / std::max(most, 1), 1.0f) * (all - bars));
    for (const Ref<GoldStack>& stack : goldStacks) {
        stack->SetGoldBars(bars);
        bars -= stack->BarCount();
    }
}
