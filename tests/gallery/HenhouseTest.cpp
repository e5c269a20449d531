#include "tests/gallery/Henhouse.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/app/Clock.h"
#include "tests/GameHarness.h"

namespace {

class HenhouseTest : public testing::Test {
protected:
    HenhouseTest() { Start(); }

    // These two stand in for its lines in PeliControl, which knows nothing of the gallery.
    void Start() {
        PeliControl& pc = DataControl::PC();
        pc.OnPeliControlInited.Add(Ref<Entity>(&pc), [] { Henhouse::Instance()->Init(); });
        game.Run(1);
    }
    void Close() {
        Henhouse::Instance()->SaveData();
        game.Loop().Quit();
    }

    GameHarness game{{.scene = "Peli"}};
};

TEST_F(HenhouseTest, LaysWhetherThePlayerIsThereOrNot) {
    game.Run(601);
    EXPECT_EQ(Henhouse::Instance()->Eggs(), 1);
    game.Pass(0.5);
    EXPECT_EQ(Henhouse::Instance()->Eggs(), 4);

    Close();
    Clock::Advance(std::chrono::minutes(25));
    game.Kill();
    Start();
    EXPECT_EQ(Henhouse::Instance()->Eggs(), 6);
    game.Pass(5 / 60.0);
    EXPECT_EQ(Henhouse::Instance()->Eggs(), 7) << "the egg that was on its way";
}

}  // namespace
