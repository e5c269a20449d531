#include <gtest/gtest.h>

#include <set>

#include "animation/FysiikkaAnimaatio.h"
#include "core/DataControl.h"
#include "engine/audio/Audio.h"
#include "engine/objects/World.h"
#include "mine/Kaivos.h"
#include "tests/GameHarness.h"
#include "world/people/OhikulkijatControl.h"
#include "world/street/RahaAuto.h"
#include "world/street/SpawnattuObjekti.h"
#include "world/street/Spawner.h"

namespace {

class CarsTest : public testing::Test {
protected:
    static std::vector<Ref<OhittavaAutoToiminta>> Cars() { return World::FindAll<OhittavaAutoToiminta>(); }
    static std::vector<Ref<SpawnattuObjekti>> ThrownByCars() {
        auto thrown = World::FindAll<SpawnattuObjekti>();
        std::erase_if(thrown, [](const auto& thing) { return thing->OhikulkijanSetup() != nullptr; });
        return thrown;
    }

    GameHarness game{{.scene = "Peli"}};
};

TEST_F(CarsTest, DriveThroughOneAfterTheOtherAndNeverTheSameTwice) {
    game.Run(1);
    ASSERT_EQ(Cars().size(), 1) << "the first one comes at once";
    std::set<std::string> looks;
    std::string last;
    Ref<OhittavaAutoToiminta> seen;
    int passed = 0;
    for (int second = 0; second < 300; ++second) {
        game.Run(1);
        ASSERT_LE(Cars().size(), 1) << "nobody overtakes";
        if (Cars().empty() || seen == Cars().front()) continue;
        seen = Cars().front();
        const float y = seen->Object().Position().y;
        EXPECT_TRUE(y == -104.94f || y == -106) << y;
        EXPECT_NE(seen->Object().Name(), last);
        last = seen->Object().Name();
        looks.insert(last);
        ++passed;
    }
    EXPECT_GE(passed, 300 / 39);
    EXPECT_LE(passed, 300 / 21 + 1);
    EXPECT_GE(looks.size(), 3);
}

TEST_F(CarsTest, TheMoneyCarHasTheStreetForItselfAndThrowsWherePeopleWalk) {
    game.Run(30);
    Spawner::SpawnRahaAuto();
    EXPECT_FALSE(World::Find<RahaAuto>()) << "not before its level";
    DataControl::Kaivos().SetMineLevel(33);
    const Ref<RahaAuto> moneyCar = World::Find<RahaAuto>();
    ASSERT_TRUE(moneyCar);
    Audio::TakeStarted();
    std::size_t lying = 0, most = 0;
    const MinMax walkers = OhikulkijatControl::WalkingAreaX();
    for (int i = 0; i < 190; ++i) {
        game.Run(0.1);
        ASSERT_TRUE(moneyCar);
        const std::size_t before = std::exchange(lying, ThrownByCars().size());
        most = std::max(most, lying);
        const float x = moneyCar->Object().Position().x;
        EXPECT_TRUE(lying <= before || (walkers.min - 3.5f < x && x < walkers.max + 3.5f)) << x;
    }
    EXPECT_GE(most, 8);
    for (const Ref<SpawnattuObjekti>& thrown : ThrownByCars()) {
        EXPECT_TRUE(OhikulkijatControl::OnkoKolikkoSallitussaPaikassa(thrown->Get<FysiikkaAnimaatio>()->loppuPos.x));
    }
    const std::vector<std::string> heard = Audio::TakeStarted();
    EXPECT_EQ(std::ranges::count(heard, "money-car"), 1) << "it calls him when he can see it";
    game.Run(1);
    EXPECT_FALSE(moneyCar);
    bool goesOn = false;
    for (int i = 0; i < 40 && !goesOn; ++i) {
        game.Run(1);
        goesOn = !Cars().empty();
    }
    EXPECT_TRUE(goesOn) << "the others wait only for that";
}

}  // namespace
