#include "events/leaderboard/EventLeaderboardFinishWindow.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "events/EventData.h"
#include "events/EventsData.h"
#include "events/leaderboard/EventLeaderboards.h"
#include "ui/UIControl.h"

DEFINE_COMPONENT(EventLeaderboardFinishWindow)

void EventLeaderboardFinishWindow::Open(const EventFinishData& event) {
    UIControl::Instance()->OpenCustomWindowBySetup(Template<EventLeaderboardFinishWindow>("events/rewards/FinalRank"),
                                                   event, true);
}

void EventLeaderboardFinishWindow::ApplySetup(const EventFinishData& event) {
    data = event;
    finishText->SetText(EventLeaderboardRank::GetRankDisplayName(event.rank));
    medal->SetSprite(DataControl::EventsData().GetEventData(event.type)->mainInfo.medal);
}

void EventLeaderboardFinishWindow::OnRemoved() {
    DataControl::Inventory().ClaimRankRewards(data);
}
