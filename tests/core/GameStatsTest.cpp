#include "core/GameStats.h"

#include "core/DataControl.h"
#include "core/SharedSaveData.h"
#include "events/GameEvent.h"
#include "tasks/stats/StatsData.h"
#include "tests/foundation/NewPlayer.h"

using GameStatsTest = NewPlayer;

TEST_F(GameStatsTest, CountsWhatWasFoundAndClaimed) {
    GameStats stats;
    EXPECT_EQ(stats.MaxPlanetReached(), 1);
    stats.resurssitMined = {3, 0, 2'000'000'000, 2'000'000'000};
    stats.palkintojaLunastettu = {1, 0, 0};
    EXPECT_EQ(stats.EriOrejaMainattu(), 3);
    EXPECT_EQ(stats.TotalOresMined(), 4'000'000'003);
    EXPECT_EQ(stats.UusiaOrejaLunastamatta(), 2);

    stats.acPalkintojaLunastettu = {2, 1};
    stats.eventAchievementsClaimed = {{GameEvent::Moon, StatType::bestFinishInEvent, 3}};
    EXPECT_EQ(stats.StarsCollected(), 6);
    EXPECT_EQ(stats.ClaimedAchievements({.tyyppi = StatType::totalOresMined}), 1);
    EXPECT_EQ(stats.ClaimedAchievements({.tyyppi = StatType::starsCollected}), 0);
    EXPECT_EQ(stats.ClaimedAchievements({StatType::bestFinishInEvent, GameEvent::Moon}), 3);
    EXPECT_EQ(stats.ClaimedAchievements({StatType::bestFinishInEvent, GameEvent::Utopia}), 0);
}

TEST_F(GameStatsTest, IsSavedWithAllItsMapsAndLists) {
    auto stats = SaveS::GetFile<GameStats>("Stats");
    stats->resurssitMined = {3, 0};
    stats->galaxyBrainsEarned = BigDouble(2.5, 40);
    stats->adsWatched[AdType::powerup] = 4;
    stats->eventAchievementsClaimed = {{GameEvent::Moon, StatType::bestFinishInEvent, 3}};
    auto shared = DataControl::SharedSave();
    shared->activeEvent = GameEvent::WildWest;
    shared->activeEventEndDateUTC = DateTime(2026, 12, 25, 1);
    shared->finishedEvents = {{.type = GameEvent::Moon, .divisionID = "a", .gold = 7, .keyRewardsClaimed = true}};
    shared->sharedTaskPointsGainedInEvent[3] = {40, false};
    SaveS::SerializeFiles(true);
    StartAgain();

    stats = SaveS::GetFile<GameStats>("Stats");
    EXPECT_EQ(stats->resurssitMined, std::vector({3, 0}));
    EXPECT_EQ(stats->galaxyBrainsEarned, BigDouble(2.5, 40));
    EXPECT_EQ(stats->adsWatched[AdType::powerup], 4);
    EXPECT_EQ(stats->StarsCollected(), 3);
    auto again = DataControl::SharedSave();
    EXPECT_EQ(again->analyticsUserID, shared->analyticsUserID);
    EXPECT_EQ(again->activeEventEndDateUTC, shared->activeEventEndDateUTC);
    EXPECT_EQ(again->finishedEvents.at(0).gold, 7);
    std::string json = Json("SharedData");
    EXPECT_THAT(json, testing::HasSubstr(R"("activeEvent":3,"activeEventEndDateUTC":"2026-12-25T01:00:00Z")"));
    EXPECT_THAT(json, testing::HasSubstr(R"("finishDate":"0001-01-01T00:00:00")"));
    EXPECT_THAT(json, testing::HasSubstr(R"("sharedTaskPointsGainedInEvent":{"3":{"Item1":40,"Item2":false}})"));
}
