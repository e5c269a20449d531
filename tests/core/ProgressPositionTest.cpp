#include "progression/ProgressPoint.h"
#include "tests/mine/MinePlayer.h"

namespace {

class ProgressPositionTest : public MinePlayer {};

TEST_F(ProgressPositionTest, UnlocksWhatLiesBehindThePlayer) {
    SaveS::SetKey("KaivosLevel", 30);
    pc->SetPrestige(1);
    pc->SetGalaxy(1);
    struct Case {
        ProgressPoint point;
        bool unlocked, inEvent;
    };
    for (const Case& expected : {
             Case{{30, 1, 1}, true, true},
             Case{{31, 1, 1}, false, true},
             Case{{31, 1, 1, true}, false, false},
             Case{{1, 2, 1, true}, false, false},
             Case{{999, 0, 1, true}, true, true},
             Case{{999, 9, 0, true}, true, true},
             Case{{1, 0, 2}, false, true},
         }) {
        PeliControl::IsEvent = false;
        EXPECT_EQ(pc->OnkoAvattu(expected.point), expected.unlocked) << expected.point.SimpleStr();
        PeliControl::IsEvent = true;
        EXPECT_EQ(pc->OnkoAvattu(expected.point), expected.inEvent) << expected.point.SimpleStr();
    }
}

TEST_F(ProgressPositionTest, AnEventKnowsWhereTheMainGameStands) {
    PeliControl::IsEvent = true;
    SaveS::CurrentSaveFolder = SaveFolder::Event;
    EXPECT_EQ(pc->DefaultGameProgress().SimpleStr(), "G1-P1-L1");
    SaveS::SetKey("Prestige", 2, SaveFolder::Default);
    SaveS::SetKey("Galaxy", 1, SaveFolder::Default);
    SaveS::SetKey("KaivosLevel", 40, SaveFolder::Default);
    SaveS::SetKey("KaivosLevel", 7);
    EXPECT_EQ(pc->DefaultGameProgress().SimpleStr(), "G2-P3-L40");
    EXPECT_EQ(pc->DefaultGamePlanet(), 3);
    EXPECT_EQ(pc->CurrentProgressPoint().SimpleStr(), "G1-P1-L7");
}

TEST_F(ProgressPositionTest, PlanetsCanBeBoughtAhead) {
    EXPECT_EQ(pc->GetNextPlanet(), 2);
    EXPECT_FALSE(pc->IsReadyForPlanetChange());
    SaveS::SetKey("HighestPurchasedPlanet", 3);
    EXPECT_EQ(pc->GetNextPlanet(), 4);
    EXPECT_TRUE(pc->IsReadyForPlanetChange());
    pc->SetPrestige(2);
    EXPECT_FALSE(pc->IsReadyForPlanetChange());
    SaveS::SetKey("KaivosLevel", pc->NextPrestigeLevel());
    EXPECT_TRUE(pc->IsReadyForPlanetChange());
}

}  // namespace
