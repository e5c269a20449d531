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

// In the save as it is now: it may have been read anew since.
EventFinishData* RecordOf(const EventFinishData& event) {
    std::vector<EventFinishData>& events = DataControl::SharedSave()->finishedEvents;
    auto record = std::ranges::find(events, event.finishDate, &EventFinishData::finishDate);
    return record == events.end() ? nullptr : &*record;
}

}  // namespace

EventFinishData* Inventory::UnclaimedEventReward() {
    std::vector<EventFinishData>& events = DataControl::SharedSave()->finishedEvents;
    auto event = std::find_if(events.rbegin(), events.rend(), [](auto& one) { return !one.RewardsClaimed(); });
    return event == events.rend() ? nullptr : &*event;
}

void Inventory::ClaimEventRewardsIfAvailable() {
    const EventFinishData* event = UnclaimedEventReward();
    if (PeliControl::IsEvent) {
        ModalWindow::Show("Return to main game to claim rewards");
    } else if (!event) {
        Log::Error("No unclaimed rewards.");
    } else if (!claimingEvent.IsRunning()) {
        claimingEvent = StartRoutine(ClaimEventRewards(*event));
    }
}

// Each chest is noted together with what it is for. Whoever leaves between them finds the other one at the event's
// button again.
Routine<> Inventory::ClaimEventRewards(EventFinishData event) {
    EventFinishData* record = RecordOf(event);
    if (record && !std::exchange(record->keyRewardsClaimed, true)) {
        const std::vector<RewardHolder> rewards = KeyRewardsOf(event);
        if (!rewards.empty()) PackRewardsInOrder(rewards, ChestType::eventReward);
    }
    co_await Until([] { return !DataControl::PC().IsLootboxUIActive(); });
    if (RankRewardsOf(event).empty()) {
        ClaimRankRewards(event);
    } else {
        EventLeaderboardFinishWindow::Open(event);
    }
    co_await Until([&] {
        const EventFinishData* record = RecordOf(event);
        return !record || record->RewardsClaimed();
    });
}

void Inventory::ClaimRankRewards(const EventFinishData& event) {
    EventFinishData* record = RecordOf(event);
    if (!record || std::exchange(record->leaderboardRewardsClaimed, true)) return;
    PackAndAddRewards(RankRewardsOf(event), ChestType::eventLeaderboardReward);
    OnEventRewardClaimed();
}
