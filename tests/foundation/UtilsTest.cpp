#include "engine/app/Clock.h"
#include "engine/objects/World.h"
#include "engine/routines/Task.h"
#include "foundation/IIDObject.h"
#include "foundation/LayerLaajennukset.h"
#include "foundation/Numbers.h"
#include "foundation/TimeoutAfter.h"
#include "foundation/Utils.h"

using testing::ElementsAre;
using testing::MatchesRegex;

namespace {

TEST(Numbers, AreRoundedForPeople) {
    struct {
        double value;
        int tenth;
        double rounded;
    } cases[] = {{25, 1, 20}, {35, 1, 40}, {0.125, -2, 0.12}, {1234, 2, 1200}, {0.5, 0, 0}};
    for (const auto& c : cases) EXPECT_NEAR(RoundToTenth(c.value, c.tenth), c.rounded, 1e-12);
    struct {
        float seconds, rounded;
    } times[] = {{15, 20}, {25, 20}, {3599, 3600}, {3900, 3600}, {4500, 4800}};
    for (const auto& c : times) EXPECT_EQ(RoundTimeToTenth(c.seconds), c.rounded);
    EXPECT_FLOAT_EQ(ClampPercentageToMin(0, 0.1f), 0.1f);
    EXPECT_FLOAT_EQ(ClampPercentageToMin(0.5f, 0.1f), 0.55f);
}

TEST(Utils, SpreadNumbersEvenly) {
    EXPECT_THAT(Utils::DistributeEvenly(0, 10, 3), ElementsAre(0, 5, 10));
    EXPECT_THAT(Utils::DistributeEvenly(10, 0, 3), ElementsAre(10, 5, 0));
    EXPECT_THAT(Utils::DistributeEvenly(0, 10, 4), ElementsAre(0, 3, 6, 10));
    EXPECT_THAT(Utils::DistributeEvenly(0, 10, 1), ElementsAre(5));
    EXPECT_THAT(Utils::DistributeEvenly(0, 2, 5), ElementsAre(0, 1, 2));
    EXPECT_THAT(Utils::DistributeEvenly(5, 9, 0), ElementsAre());
}

TEST(Utils, CarryAValueIntoAnotherRange) {
    EXPECT_FLOAT_EQ(Utils::GetRelativeValue(25.5f, {1, 50}, {1, 0.45f}), 0.725f);
    EXPECT_FLOAT_EQ(Utils::GetRelativeValue(99, {1, 50}, {1, 0.45f}), 0.45f);
}

TEST(Utils, TagTheMoment) {
    using namespace std::chrono;
    Clock::Hold(sys_days(2024y / October / 14) + 13h + 32min + 3s + 125ms);
    EXPECT_EQ(Utils::GenerateDateTag(), "125/48723/288/24");
    Clock::LetGo();
    EXPECT_THAT(Utils::GenerateRandomIDWithPrefix("Div_", 7, "XYZ"), MatchesRegex("Div_[XYZ]{7}"));
}

TEST(Utils, CompareVersionsPartByPart) {
    const char* ascending[] = {"1.2", "1.2.0", "1.9", "1.10", "4.0.0", "5.4.2", "5.4.2.1", "5.4.3"};
    for (std::size_t i = 1; i < std::size(ascending); ++i) {
        EXPECT_EQ(Utils::VertaileVersioita(ascending[i - 1], ascending[i]), -1) << ascending[i];
        EXPECT_EQ(Utils::VertaileVersioita(ascending[i], ascending[i]), 0) << ascending[i];
    }
    for (const char* wrong : {"", "5", "5.", "5.x", "-1.2", "1.2.3.4.5"}) {
        EXPECT_THROW(Utils::VertaileVersioita("1.2", wrong), std::invalid_argument) << wrong;
    }
    // Players of older versions are told by it, so it must not start at the beginning.
    EXPECT_GE(Utils::VertaileNykyistaVersiotaVersioon("5.4.3"), 0);
}

TEST(Utils, ThrowThingsOntoTheirTarget) {
    // Where such a throw is when it has come as far as the target.
    auto heightAt = [](float way, Vector2 speed) {
        float time = way / speed.x;
        return speed.y * time - 9.81f / 2 * time * time;
    };
    Vector2 left = Utils::KohteeseenVaadittavaNopeus({5, 1}, {1, 3}, 60);
    EXPECT_LT(left.x, 0);
    EXPECT_NEAR(heightAt(-4, left), 2, 1e-4);
    EXPECT_EQ(Utils::KohteeseenVaadittavaNopeus({5, 1}, {5, 1}, 60), Vector2());
    Vector3 back = Utils::KohteeseenVaadittavaNopeus2({0, 0, 0}, {3, -1, -4}, 45);
    EXPECT_NEAR(back.x / back.z, -0.75f, 1e-5);
    EXPECT_NEAR(heightAt(3, {back.x, back.y}), -1, 1e-4);
}

TEST(Utils, NameTheRowsOfDataFiles) {
    struct Row {
        std::string id;
        const std::string& GetID() const { return id; }
        void SetID(const std::string& newID) { id = newID; }
    };
    EXPECT_EQ(Utils::GeneroiUudenID(std::vector<Row>{{"a_2"}, {"a_3"}}, "a"), "a_4");
    std::vector<Row> rows{{"x_0"}, {""}, {""}};
    Utils::GenerateIDs(rows, "x");
    EXPECT_EQ(rows[1].id + rows[2].id, "x_1x_2");
}

TEST(Grid, LiesInSavesRowByRow) {
    Grid<int> grid(3, 2, {1, 2, 3, 4, 5});
    EXPECT_EQ(grid.At(2, 0), 3);
    EXPECT_EQ(grid.At(0, 1), 4);
    EXPECT_THAT(grid.Values(), ElementsAre(1, 2, 3, 4, 5, 0));
    EXPECT_EQ(grid.Height(), 2);
    EXPECT_FALSE(grid.Contains(3, 0));
    EXPECT_EQ(Utils::StrSplit2D("1,2,3|4,5,0"), grid);
    EXPECT_THROW(Utils::StrSplit2D("1,2|3"), std::exception);
}

TEST(GlobalLayer, LowerThingsAreInFront) {
    EXPECT_EQ(LayerLaajennukset::GlobalLayer(10.5f, Paikkatilat::Kartta), 189);
    EXPECT_EQ(LayerLaajennukset::GlobalLayer(10.5f), -5025);
}

TEST(TimeoutAfter, GivesUpOnlyOnSlowTasks) {
    Task<int> fast, slow;
    Task<int> inTime = TimeoutAfter(fast, 0.02), late = TimeoutAfter(slow, 0.02);
    fast.Complete(5);
    for (int i = 0; i < 1000 && !late.IsDone(); ++i) {
        World::Update(0.01);
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    EXPECT_EQ(inTime.Result(), 5);
    try {
        late.Result();
        ADD_FAILURE();
    } catch (const std::exception& error) {
        EXPECT_STREQ(error.what(), "Task timed out after 0.02 seconds");
    }
    World::Clear();
}

}  // namespace
