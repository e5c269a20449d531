// How the player does among all who are in the event. There are two clocks: the event's own, and the leaderboard's,
// which stands still between refreshes and begins with the player's division.

#include <algorithm>
#include <cmath>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "core/save/SaveS.h"
#include "events/EventController.h"
#include "events/EventData.h"
#include "events/EventSaveKeys.h"
#include "foundation/numbers/Numbers.h"
#include "foundation/time/Timer.h"

namespace {

const EventLeaderboards& Leaderboards() {
    return *DataControl::ActiveEventData().leaderboards;
}

}  // namespace

const EventLeaderboardDivision& EventController::GetDivision() {
    const EventLeaderboardDivisionSetup& setup = Leaderboards().divisionSetup;
    const std::string ID = SaveS::GetString(EventSaveKeys::DIVISION_SHORT_ID, "", SaveFolder::Event);
    return ID.empty() ? setup.GetDivisionByStartPercentage(0) : setup.GetDivisionByID(ID);
}

float EventController::ProgressPercentage() {
    const std::shared_ptr<Timer>& timer = DataControl::PC().EventTimer;
    if (!timer) return 1;
    const double duration = DataControl::ActiveEventData().mainInfo.durationInHours * 3600.0;
    return Clamp01(static_cast<float>((duration - timer->TimeLeft()) / duration));
}

float EventController::LeaderboardRefreshIntervalSeconds() {
    const float progress = ProgressPercentage();
    const int rank = Leaderboards().GetLeaderboardRank(progress, DataControl::Inventory().Gold()).rank;
    return Clamp01(2 * progress) * std::min(1.0f, std::exp(-0.1f * (rank - 1))) * 958 + 63;
}

float EventController::GoldProgressPercentage() {
    const std::shared_ptr<Timer>& timer = DataControl::PC().EventTimer;
    if (!timer) return 1;
    const auto left = EventSaveKeys::REFRESH_TIME_LEFT, progress = EventSaveKeys::GOLD_PROGRESS;
    if (!SaveS::HasKey(left, SaveFolder::Event) ||
        SaveS::GetDouble(left, 0, SaveFolder::Event) - timer->TimeLeft() >= LeaderboardRefreshIntervalSeconds()) {
        SaveS::SetKey(left, timer->TimeLeft(), SaveFolder::Event);
        SaveS::SetKey(progress, ProgressPercentage(), SaveFolder::Event);
    }
    const float start = GetDivision().startPercentage;
    const float shown = static_cast<float>(SaveS::GetDouble(progress, ProgressPercentage(), SaveFolder::Event));
    return Clamp01((shown - start) / (1 - start));
}

const EventLeaderboardRank& EventController::CurrentLeaderboardRank() {
    return Leaderboards().GetLeaderboardRank(GoldProgressPercentage(), DataControl::Inventory().Gold());
}

const EventLeaderboardRank& EventController::NextLeaderboardRank() {
    return Leaderboards().GetNextLeaderboardRank(GoldProgressPercentage(), DataControl::Inventory().Gold());
}

EventCurrentPosition EventController::CurrentPosition() {
    return Leaderboards().GetCurrentPosition(GoldProgressPercentage(), DataControl::Inventory().Gold());
}
