#include "tasks/races/RacesData.h"

#include "core/DataControl.h"
#include "progression/PrestigeAliakset.h"
#include "tests/mine/MinePlayer.h"
#include "world/street/SpawnerData.h"

namespace {

class RacesDataTest : public MinePlayer {};

TEST_F(RacesDataTest, EachRaceCanBeWonOnItsPlanet) {
    const RacesData& races = *DataControl::SpawnerData().racesData;
    ASSERT_FALSE(races.races.empty());
    for (const RaceData& race : races.races) {
        SCOPED_TRACE(race.startPlanet);
        EXPECT_EQ(races.StartingOn(race.startPlanet), &race) << "a planet has one race";
        EXPECT_TRUE(!race.milestones.empty() && race.milestones.size() <= 5);
        BigDouble before = 1;  // the level on which a player arrives
        for (const RaceMilestone& milestone : race.milestones) {
            EXPECT_GT(milestone.pointsRequired, before);
            EXPECT_GT(milestone.reward.maara, 0);
            before = milestone.pointsRequired;
        }
        const int lastLevel = DataControl::PrestigeAliakset().HaePrestigenAlias(race.startPlanet - 1).maxLevel;
        if (race.type == TaskTyyppi::levelUpMine) {
            EXPECT_LT(before, lastLevel);
        }
    }
    EXPECT_EQ(races.StartingOn(1), nullptr) << "newcomers aren't hurried";
}

}  // namespace
