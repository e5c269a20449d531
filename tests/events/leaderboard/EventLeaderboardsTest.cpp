#include "events/leaderboard/EventLeaderboards.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/SharedSaveData.h"
#include "core/inventory/Inventory.h"
#include "core/save/SaveS.h"
#include "engine/app/LatestLog.h"
#include "events/EventController.h"
#include "events/EventData.h"
#include "events/EventSaveKeys.h"
#include "events/EventsData.h"
#include "events/GameEvent.h"
#include "foundation/time/Timer.h"
#include "tests/GameHarness.h"

namespace {

constexpr double hour = 3600;

// The player has gone into an event whose leaderboard stands in test/leaderboards.json.
class EventLeaderboardsTest : public testing::Test {
protected:
    EventLeaderboardsTest() {
        game.AwaitStreet();
        EventsData::file = "test/events";
        DataControl::SharedSave()->activeEvent = GameEvent::Moon;
        leaderboards = DataControl::ActiveEventData().leaderboards.Get();
    }

    void EnterAs(const std::string& division) {
        SaveS::SetKey(EventSaveKeys::DIVISION_SHORT_ID, division, SaveFolder::Event);
        SaveS::SetKey(EventSaveKeys::INITIALIZED, 1, SaveFolder::Event);
    }
    static void SetTimeLeft(double seconds) { DataControl::PC().EventTimer = Timer::Start(seconds); }
    static void SetGold(int gold) { DataControl::Inventory().AddGold(gold - DataControl::Inventory().Gold()); }

    GameHarness game{{.scene = "Peli"}};
    const EventLeaderboards* leaderboards = nullptr;
};

}  // namespace

TEST_F(EventLeaderboardsTest, AsksForTheGoldOfTheDivision) {
    const EventLeaderboardRank& third = leaderboards->ranks.at(1);
    EXPECT_EQ(third.GetGoldRequiredAtEnd(), 10000);
    EXPECT_FALSE(SaveS::HasKey(EventSaveKeys::GOLD_OFFSET, SaveFolder::Event)) << "nobody plays yet";

    EnterAs("C");
    EXPECT_EQ(third.GetGoldRequiredAtEnd(), 9000);
    EXPECT_EQ(third.GetRelativeGold(0.5f), 4140);
    EXPECT_EQ(leaderboards->ranks.at(3).GetGoldRequiredAtEnd(), 558) << "rank 50";
    EXPECT_EQ(leaderboards->ranks.at(3).GetRelativeGold(1), 550);
    EXPECT_EQ(leaderboards->ranks.at(4).GetGoldRequiredAtEnd(), 279) << "rank 51";
    EXPECT_EQ(third.GetRelativeGold(0), 0);
    leaderboards->PrintRanksGoldRequiredAtEnd();
    EXPECT_THAT(Log::GetLatest().lines.back().text, testing::ContainsRegex("^Random offset: 1.2\n.*\n.*, 9000 gold\n"));

    const EventLeaderboardDivisionSetup& setup = leaderboards->divisionSetup;
    const std::pair<float, const char*> starts[] = {{0, "A"}, {0.19f, "A"}, {0.2f, "B"}, {0.4f, "C"}, {1, "C"}};
    for (const auto& [progress, ID] : starts) EXPECT_EQ(setup.GetDivisionByStartPercentage(progress).ID, ID);
}

TEST_F(EventLeaderboardsTest, PlacesThePlayerByHisGold) {
    struct Case {
        int gold, rank, best, worst;
    };
    // Before he enters, ranks take 20000, 10000, 1000, 930, 930 and 400 gold.
    const Case cases[] = {
        {30000, 1, 1, 1},  {20000, 1, 1, 1},    {19999, 3, 2, 2},        {15000, 3, 2, 2},
        {10000, 3, 3, 3},  {5500, 10, 7, 7},    {1000, 10, 10, 10},      {999, 50, 10, 11},
        {930, 50, 48, 50}, {929, 1000, 51, 53}, {400, 1000, 1000, 1000}, {0, 1000, 1717, 1717},
    };
    for (const auto& [gold, rank, best, worst] : cases) {
        SCOPED_TRACE(gold);
        const EventCurrentPosition place = leaderboards->GetCurrentPosition(1, gold);
        EXPECT_EQ(place.leaderboardRank->rank, rank);
        EXPECT_GE(place.position, best);
        EXPECT_LE(place.position, worst);
        EXPECT_EQ(leaderboards->GetCurrentPosition(1, gold).position, place.position) << "the same all day";
    }
    EXPECT_EQ(leaderboards->GetCurrentPosition(0, 0).position, 1) << "nobody has any gold yet";

    // A little short of the best, he isn't better than that yet.
    EventLeaderboards close;
    close.ranks = {{.rank = 1, .goldRequiredAtEnd = 510}, {.rank = 1000, .goldRequiredAtEnd = 500}};
    for (int gold = 505; gold < 510; ++gold) EXPECT_GE(close.GetCurrentPosition(1, gold).position, 1);
    // And where ranks take the same, there is nothing between them.
    close.ranks = {{.rank = 3, .goldRequiredAtEnd = 500}, {.rank = 10, .goldRequiredAtEnd = 500}};
    EXPECT_EQ(close.GetCurrentPosition(1, 10).position, 3);
    std::swap(close.ranks[0].rank, close.ranks[1].rank);
    EXPECT_EQ(close.GetCurrentPosition(1, 10).position, 10);
}

TEST_F(EventLeaderboardsTest, MovesOnInSteps) {
    EnterAs("A");
    DataControl::PC().EventTimer.reset();
    EXPECT_EQ(EventController::GoldProgressPercentage(), 1) << "nobody knows how late it is";
    SetGold(100000);
    SetTimeLeft(75 * hour);
    EXPECT_FLOAT_EQ(EventController::ProgressPercentage(), 0.25f);
    EXPECT_NEAR(EventController::LeaderboardRefreshIntervalSeconds(), 542, 0.01);
    SetTimeLeft(50 * hour);
    EXPECT_NEAR(EventController::LeaderboardRefreshIntervalSeconds(), 1021, 0.01);
    // 1200 gold at the end, 552 at half time.
    SetGold(560);
    EXPECT_NEAR(EventController::LeaderboardRefreshIntervalSeconds(), 452.5, 0.05);

    EXPECT_FLOAT_EQ(EventController::GoldProgressPercentage(), 0.5f);
    SetTimeLeft(50 * hour - 450);
    EXPECT_FLOAT_EQ(EventController::GoldProgressPercentage(), 0.5f);
    SetTimeLeft(50 * hour - 460);
    EXPECT_GT(EventController::GoldProgressPercentage(), 0.501f);

    // Who came late begins where his division does.
    EnterAs("C");
    EXPECT_NEAR(EventController::GoldProgressPercentage(), (0.5f + 460 / 360000.0 - 0.4f) / 0.6f, 1e-5);
}
