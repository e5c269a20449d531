#include <gtest/gtest.h>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "core/save/SaveS.h"
#include "foundation/time/Timer.h"
#include "mine/Kaivos.h"
#include "mine/MineValues.h"
#include "online/social/CloudDBControl.h"
#include "online/social/CloudDBSaveData.h"
#include "online/social/ConsultantBuildingWorldUI.h"
#include "progression/UnlockPoints.h"
#include "tests/GameHarness.h"
#include "world/camera/CameraControl.h"

namespace {

class ConsultantBuildingTest : public testing::Test {
protected:
    ConsultantBuildingTest() { Start(); }

    void Start() {
        game.AwaitStreet();
        CameraControl::Instance()->AsetaNSwipePaikkaManuaalisesti(static_cast<int>(SwipePoint::Mineshaft));
        CameraControl::Instance()->AsetaNSwipePaikkaan();
        game.Run(3);  // until the curtain is open
    }
    void TapBuilding() {
        game.TapWorld(-118.8f, -102.6f);
        game.Run(1);
    }
    // Which of its four faces it shows.
    std::string Face() {
        std::string face;
        for (const GameObject* state : game.Find("Consultant Building/Case").Children()) {
            if (state->Active()) face += state->Name();
        }
        return face;
    }
    void LetHimReturn() {
        (void)CloudDBControl::SendConsultant(CloudDBControl::DEMO_USER_ID);
        game.Run(0.1);
        EXPECT_EQ(Face(), "Away");
        CloudDBControl::Instance()->ConsultantAwayTimer()->SkipTimer();
        game.Run(0.1);
        EXPECT_EQ(Face(), "Reward");
    }
    // The mine's house has grown high enough.
    static void Unlock() {
        SaveS::SetKey("MaxKaivospaikkaRakennettu", DataControl::UnlockPoints().consultantUnlockTier);
        DataControl::Kaivos().OnTierBuildingBuilt();
    }

    GameHarness game{{.scene = "Peli"}};
};

TEST_F(ConsultantBuildingTest, SaysWhyItIsLockedAndOpensWithTheHouse) {
    EXPECT_EQ(Face(), "Locked");
    TapBuilding();
    game.Answer("Continue");
    Unlock();
    EXPECT_EQ(Face(), "Home");
    CameraControl::Instance()->AsetaNSwipePaikkaManuaalisesti(static_cast<int>(SwipePoint::Mining));
    game.Find("Consultant Building").Get<ConsultantBuildingWorldUI>()->OnClicked();
    EXPECT_FALSE(game.Find("Windows/Consultant").Shown()) << "somebody at the ore has hit it by mistake";
}

// The app may be killed at any time: either the reward still lies there, or the player has it.
TEST_F(ConsultantBuildingTest, PaysWhatHeBringsOnce) {
    Unlock();
    LetHimReturn();
    CloudDBControl::LocalData().unclaimedReturnReward = RewardHolder(RewardType::diamonds, 7);
    DataControl::PC().SaveNow();
    const auto diamonds = [] { return DataControl::Inventory().Diamonds(); };
    const int before = diamonds();
    TapBuilding();
    EXPECT_EQ(diamonds(), before + 7);
    game.Kill();
    Start();
    EXPECT_EQ(diamonds(), before);
    EXPECT_EQ(Face(), "Reward");
    game.TapWorld(-118.8f, -102.6f);
    DataControl::PC().SaveNow();
    game.Kill();
    Start();
    EXPECT_EQ(diamonds(), before + 7);
    EXPECT_EQ(Face(), "Home");
}

TEST_F(ConsultantBuildingTest, KeepsHoursOfProfitWhileTheMineEarnsNothing) {
    Unlock();
    LetHimReturn();
    TapBuilding();
    game.Answer("Continue");
    EXPECT_EQ(Face(), "Reward");
    DataControl::Kaivos().mineValues->UpdateMinerDamage(0, 1000);
    TapBuilding();
    EXPECT_EQ(Face(), "Home");
}

}  // namespace
