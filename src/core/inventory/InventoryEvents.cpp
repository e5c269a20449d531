// What the player gets for an event that is over: first for his keys, then for his rank.

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/SharedSaveData.h"
#include "core/inventory/Inventory.h"
#include "engine/app/Log.h"
#include "engine/routines/Waits.h"
#include "events/EventsData.h"
#include "events/leaderboard/EventLeaderboardFinishWindow.h"
#include "events/leaderboard/EventLeaderboards.h"
#include "ui/ModalWindow.h"

namespace {

// None for an event that this version doesn't know.
std::vector<RewardHolder> KeyRewardsOf(const EventFinishData& event) {
    const EventData* data = DataControl::EventsData().GetEventData(event.type);
    return data ? data->keyRewards->UnlockedRewards(event.keys) : std::vector<RewardHolder>();
}

std::vector<RewardHolder> RankRewardsOf(const EventFinishData& event) {
    const EventData* data = DataControl::EventsData().GetEventData(event.type);
    const EventLeaderboardRank* rank = data ? data->leaderboards->GetRankByPosition(event.rank) : nullptr;
    return rank ? rank->GetRewards() : std::vector<RewardHolder>();
}

}  // namespace

EventFinishData* Inventory::UnclaimedEventReward() {
    std::vector<EventFinishData>& events = DataControl::SharedSave()->finishedEvents;
    auto event = std::find_if(events.rbegin(), events.rend(), [](auto& one) { return !one.RewardsClaimed(); });
    return event == events.rend() ? nullptr : &*event;
}

void Inventory::ClaimEventRewardsIfAvailable() {
    if (PeliControl::IsEvent) {
        ModalWindow::Show("Return to main game to claim rewards");
    } else if (UnclaimedEventReward()) {
        StartRoutine(ClaimEventRewards());
    } else {
        Log::Error("No unclaimed rewards.");
    }
}

Routine<> Inventory::ClaimEventRewards() {
    EventFinishData* event = UnclaimedEventReward();
    if (!std::exchange(event->keyRewardsClaimed, true)) {
        const std::vector<RewardHolder> rewards = KeyRewardsOf(*event);
        if (!rewards.empty()) PackRewardsInOrder(rewards, ChestType::eventReward);
    }
    co_await Until([] { return !DataControl::PC().IsLootboxUIActive(); });
    // The save may have been read anew meanwhile.
    event = UnclaimedEventReward();
    if (!event) co_return;
    if (RankRewardsOf(*event).empty()) {
        event->leaderboardRewardsClaimed = true;
    } else {
        EventLeaderboardFinishWindow::Open(*event, [this] { ClaimRankRewards(); });
    }
}

void Inventory::ClaimRankRewards() {
    EventFinishData* event = UnclaimedEventReward();
    if (!event || std::exchange(event->leaderboardRewardsClaimed, true)) return;
    PackAndAddRewards(RankRewardsOf(*event), ChestType::eventLeaderboardReward);
    OnEventRewardClaimed();
}
