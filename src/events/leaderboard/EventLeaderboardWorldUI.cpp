#include "events/leaderboard/EventLeaderboardWorldUI.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "events/EventController.h"
#include "events/leaderboard/EventRewardsUI.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"

DEFINE_COMPONENT(EventLeaderboardWorldUI)

namespace {
constexpr float leaderboardStatsRefreshRate = 20;
}

void EventLeaderboardWorldUI::Init() {
    DataControl::Inventory().OnGoldChanged.Add(this, &EventLeaderboardWorldUI::Refresh);
    Refresh();
    CallLater(&EventLeaderboardWorldUI::Refresh, leaderboardStatsRefreshRate, leaderboardStatsRefreshRate);
    // Others have played on while he was away. How long the event still takes is known once all have welcomed him.
    DataControl::PC().OnWelcomeBack.Add(this, [this](double) { CallLater(&EventLeaderboardWorldUI::Refresh, 0); });
}

void EventLeaderboardWorldUI::Refresh() {
    goldAmount->SetText(Format(DataControl::Inventory().Gold()));
    const EventCurrentPosition position = EventController::CurrentPosition();
    const bool isRanked = position.gold > 0;
    currentPosition->Object().SetActive(isRanked);
    currentPosition->SetText(Format(position.position));
    currentRank->SetText(isRanked ? position.leaderboardRank->RankDisplayName() : Localization::FromKey("event gold"));
}

void EventLeaderboardWorldUI::OnUIClicked() {
    EventRewardsUI::Instance()->ShowCurrent(EventRewardsUI::Category::Leaderboards);
}
