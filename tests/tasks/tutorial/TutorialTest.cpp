#include <set>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/SaveS.h"
#include "core/inventory/Inventory.h"
#include "engine/objects/World.h"
#include "mine/Kaivos.h"
#include "mine/data/MineUpgradeData.h"
#include "tasks/tutorial/TutorialControl.h"
#include "tasks/tutorial/TutorialSaveData.h"
#include "tests/GameHarness.h"
#include "ui/UIControl.h"

namespace {

// A new player who does nothing but what the tutorial points at.
class TutorialTest : public testing::Test {
protected:
    TutorialTest() { game.Run(5); }
    ~TutorialTest() override { TutorialControl::isForPlayers = false; }

    static TutorialControl& Control() { return *TutorialControl::Instance(); }
    static float Step() { return TutorialControl::Suoritettava(); }

    void DoWhatIsAsked() {
        using Way = TutorialPointer::Way;
        const TutorialPointer::Aim aim = Control().Aim();
        const TutorialTapahtuma& step = *TutorialData::Instance().HaeTapahtuma(Step());
        if (step.poistuKlikkaamalla) {
            game.Call("TutorialUI.OnTutorialPainettu");
        } else if (aim.way == Way::swipe) {
            const float from = aim.swipesRight ? 150 : 570;
            game.Swipe({from, 760}, {720 - from, 760});
        } else if (aim.object && aim.object->Rect()) {
            game.Tap(aim.object->Path());
        } else if (aim.object) {
            game.TapWorld(aim.object->Position().x, aim.object->Position().y + 0.2f);
        }
    }
    // Between the lessons he mines.
    void PlayUntilDone(float lastStep, bool restartsAtEachStep = false) {
        std::set<float> restartedAt;
        for (int moves = 0; !TutorialControl::OnkoSuoritettuKohta(lastStep); ++moves) {
            ASSERT_LT(moves, 600) << "stuck at step " << Step() << " on level " << DataControl::PC().MineLevel();
            if (Step() == -1) {
                if (DataControl::PC().windowState != WindowType::nothing) game.Press(Key::Escape);
                game.Call("Kaivos.MineCurrentOreOrBoss");
            } else if (restartsAtEachStep && restartedAt.insert(Step()).second) {
                game.Restart();
                game.Run(5);
            } else {
                DoWhatIsAsked();
            }
            game.Run(0.5);
        }
    }

    const bool isTold = TutorialControl::isForPlayers = true;  // before the game starts
    GameHarness game{{.scene = "Peli", .width = 720, .height = 1280}};
};

TEST_F(TutorialTest, WhoFollowsTheFingerIsNeverStuck) {
    PlayUntilDone(TutorialStep::buyIndustry);
    EXPECT_GT(DataControl::Kaivos().mineUpgrades.at(1)->Level(), 0) << "a miner works for him";
    EXPECT_FALSE(DataControl::Kaivos().IsTappingLocked);
}

TEST_F(TutorialTest, ARestartGoesOnWithTheSameStep) {
    PlayUntilDone(TutorialStep::buyIndustry, true);
}

}  // namespace
