#include "events/leaderboard/EventLeaderboards.h"

#include <algorithm>
#include <cmath>
#include <random>

#include "core/DataControl.h"
#include "core/save/SaveS.h"
#include "engine/app/Log.h"
#include "events/EventController.h"
#include "events/EventData.h"
#include "events/EventSaveKeys.h"
#include "foundation/numbers/EasingEquations.h"
#include "foundation/numbers/Numbers.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"

namespace {

// How much this player's event asks for, compared with others'. Drawn once, when it is first needed.
float GoldOffset() {
    const auto key = EventSaveKeys::GOLD_OFFSET;
    if (!SaveS::HasKey(key, SaveFolder::Event)) {
        const MinMax& range = DataControl::ActiveEventData().leaderboards->randomRequirementOffsetMultiplier;
        SaveS::SetKey(key, range.RandomValue(), SaveFolder::Event);
    }
    return static_cast<float>(SaveS::GetDouble(key, 1, SaveFolder::Event));
}

// The gold a rank takes grows faster and faster, and goes in tens.
int AtProgress(int goldAtEnd, float progress) {
    const float gold = Clamp01(EasingEquations::CustomEaseIn(progress, 0, 1, 1, 1.12f)) * goldAtEnd;
    return static_cast<int>(std::ceil(gold)) / 10 * 10;
}

// Some number between the two, but the same one all day for who has so much gold.
int PositionOfToday(int best, int worst, int gold) {
    const int day = static_cast<int>(DateTime::UtcNow().Ticks() / DateTime::ticksPerSecond / (24 * 3600));
    std::mt19937 generator(gold + day);
    return best + static_cast<int>(generator() % (worst - best + 1));
}

// The best one is its own.
const EventLeaderboardRank& NextBetter(const EventLeaderboards& leaderboards, const EventLeaderboardRank& rank) {
    return &rank == &leaderboards.ranks.front() ? rank : *(&rank - 1);
}

}  // namespace

float EventLeaderboardDivision::GetEasePercentageByRank(int rank) const {
    if (rank <= 3) return easeRanks1To3;
    return rank <= 50 ? easeRanks10to50 : easeRanks100to500;
}

const EventLeaderboardDivision& EventLeaderboardDivisionSetup::GetDivisionByStartPercentage(float progress) const {
    const EventLeaderboardDivision* latest = nullptr;
    for (const EventLeaderboardDivision& division : divisions) {
        if (division.startPercentage > progress) continue;
        if (!latest || division.startPercentage > latest->startPercentage) latest = &division;
    }
    return latest ? *latest : divisions.at(0);
}

const EventLeaderboardDivision& EventLeaderboardDivisionSetup::GetDivisionByID(const std::string& ID) const {
    auto division = std::ranges::find(divisions, ID, &EventLeaderboardDivision::ID);
    if (division != divisions.end()) return *division;
    Log::Error("Could not get division {}! Using first division", ID);
    return divisions.at(0);
}

int EventLeaderboardRank::GetGoldRequiredAtEnd() const {
    if (!EventController::IsEventStarted()) return goldRequiredAtEnd;
    const float asked = Clamp01(1 - EventController::GetDivision().GetEasePercentageByRank(rank));
    return static_cast<int>(std::ceil(asked * (goldRequiredAtEnd * GoldOffset())));
}

int EventLeaderboardRank::GetRelativeGold(float progress) const {
    return AtProgress(GetGoldRequiredAtEnd(), progress);
}

std::string EventLeaderboardRank::GetRankDisplayName(int rank) {
    switch (rank) {
        case 1:
            return Localization::FromKey("leaderboard 1st");
        case 2:
            return Localization::FromKey("leaderboard 2nd");
        case 3:
            return Localization::FromKey("leaderboard 3rd");
        default:
            return rank < 1000 ? NumberedText("leaderboard top", rank)
                               : Localization::FromKey("leaderboard participant");
    }
}

std::vector<RewardHolder> EventLeaderboardRank::GetRewards() const {
    if (useSecondaryReward) return {reward, secondaryReward};
    return {reward};
}

const EventLeaderboardRank& EventLeaderboards::GetLeaderboardRank(float progress, int gold) const {
    // Of all that he has the gold for, the one that takes the most in the end; or else the one that takes the least.
    const EventLeaderboardRank *reached = nullptr, *easiest = nullptr;
    int reachedGold = 0, easiestGold = 0;
    for (const EventLeaderboardRank& rank : ranks) {
        const int atEnd = rank.GetGoldRequiredAtEnd();
        if (AtProgress(atEnd, progress) <= gold && (!reached || atEnd > reachedGold)) {
            reached = &rank;
            reachedGold = atEnd;
        }
        if (!easiest || atEnd < easiestGold) {
            easiest = &rank;
            easiestGold = atEnd;
        }
    }
    return reached ? *reached : *easiest;
}

const EventLeaderboardRank& EventLeaderboards::GetNextLeaderboardRank(float progress, int gold) const {
    return NextBetter(*this, GetLeaderboardRank(progress, gold));
}

EventCurrentPosition EventLeaderboards::GetCurrentPosition(float progress, int gold) const {
    const EventLeaderboardRank& rank = GetLeaderboardRank(progress, gold);
    const EventLeaderboardRank& next = NextBetter(*this, rank);
    EventCurrentPosition result{rank.rank, rank.IsParticipant(), gold, &rank};
    const int start = rank.GetRelativeGold(progress);
    const int gap = next.GetRelativeGold(progress) - start;
    if (gap <= 0) return result;
    // As far from the next rank's number as he is from its gold.
    const auto position = [&](int bonus) {
        const float missing = 1 - static_cast<float>(gold - start + bonus) / gap;
        return static_cast<int>(std::ceil(missing * (rank.rank - next.rank) + next.rank));
    };
    result.position = position(0);
    // Where a few bars make up all the difference, others overtake him now and then.
    if (gap < 100) result.position = PositionOfToday(position(4), result.position, gold);
    result.position = std::max({result.position, next.rank, 1});
    return result;
}

const EventLeaderboardRank* EventLeaderboards::GetRankByPosition(int rank) const {
    auto found = std::ranges::find_if(ranks, [&](const EventLeaderboardRank& one) { return one.rank >= rank; });
    return found == ranks.end() ? nullptr : &*found;
}

const EventLeaderboardRank& EventLeaderboards::GetNextRankByPosition(int rank) const {
    const EventLeaderboardRank* found = GetRankByPosition(rank);
    return found ? NextBetter(*this, *found) : ranks.front();
}

void EventLeaderboards::PrintRanksGoldRequiredAtEnd() const {
    std::string lines;
    for (const EventLeaderboardRank& rank : ranks) {
        lines += fmt::format("\n{}, {} gold", rank.RankDisplayName(), rank.GetGoldRequiredAtEnd());
    }
    // The first rank that is asked draws it.
    const double offset = SaveS::GetDouble(EventSaveKeys::GOLD_OFFSET, 1, SaveFolder::Event);
    Log::Info("Random offset: {}{}", static_cast<float>(offset), lines);
}
