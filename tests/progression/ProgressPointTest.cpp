#include "progression/ProgressPoint.h"

#include "foundation/texts/Language.h"
#include "tests/ExpectError.h"
#include "tests/mine/MinePlayer.h"

namespace {

class ProgressPoints : public MinePlayer {};

TEST_F(ProgressPoints, AreReadFromBothForms) {
    for (const char* text : {"G1-P2-L30", "g1-p2-l30", "1-2-30"}) {
        EXPECT_EQ(ProgressPoint::TryParse(text), ProgressPoint(30, 1)) << text;
    }
    for (const char* text : {"", "1-2", "1-2-3-4", "1-x-3", "1--2", "1-2-", "1-2-99999999999"}) {
        EXPECT_FALSE(ProgressPoint::TryParse(text)) << text;
    }
    ExpectError("Unlockkohdan splittaus meni pieleen, vaara length!");
    EXPECT_TRUE(ProgressPoint("1-2").IsEmpty());
    ExpectError("is no place");
    EXPECT_TRUE(ProgressPoint("1-x-3").IsEmpty());
    ProgressPoint far(30, 2, 1);
    EXPECT_EQ(ProgressPoint(far.SplitStr()), far);
    EXPECT_EQ(ProgressPoint(far.SimpleStr()), far);
}

TEST_F(ProgressPoints, LieInTheOrderOfTheRoad) {
    EXPECT_GT(ProgressPoint(1, 0, 1), ProgressPoint(999, 50, 0));
    EXPECT_GT(ProgressPoint(1, 1), ProgressPoint(999, 0));
    EXPECT_EQ(ProgressPoint(5, 0, 0, true), ProgressPoint(5, 0));
}

TEST_F(ProgressPoints, SayWherePlayersFindThem) {
    struct {
        ProgressPoint point;
        std::string full, unlocked, single;
    } cases[] = {
        {{1, 0}, "Level 1", "", "level 1"},
        {{1200, 0}, "Level 1,200", "level 1,200", "level 1,200"},
        {{40, 2}, "Planet 3 Level 40", "planet 3 level 40", "planet 3"},
        {{1, 0, 1}, "Galaxy 2 Planet 1 Level 1", "galaxy 2", "galaxy 2"},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(c.point.SiistiStr(), c.full);
        EXPECT_EQ(c.point.UnlockedStr(), c.unlocked);
        EXPECT_EQ(c.point.UnlockedSingleStr(), c.single);
    }
    EXPECT_EQ(ProgressPoint(40, 2).UnlockedFullString(), "Unlocked at planet 3");
    Localization::SetCurrentLanguage(Language::German);
    EXPECT_EQ(ProgressPoint(40, 2).UnlockedSingleStr(), "Planet 3");
}

TEST_F(ProgressPoints, UnlockAsThePlayerGoesOn) {
    EXPECT_TRUE(ProgressPoint(1, 0).IsUnlocked());
    EXPECT_FALSE(ProgressPoint(2, 0).IsUnlocked());

    pc->SetPrestige(1);
    SaveS::SetKey("KaivosLevel", 20);
    EXPECT_TRUE(ProgressPoint(999, 0).IsUnlocked());
    EXPECT_TRUE(ProgressPoint(20, 1).IsUnlocked());
    EXPECT_TRUE(ProgressPoint(20, 1).AtCurrentLevel());
    EXPECT_FALSE(ProgressPoint(21, 1).IsUnlocked());
    EXPECT_EQ(ProgressPoint(21, 1).UnlockedSingleStr(), "level 21");
    EXPECT_TRUE(ProgressPoint(15, 1).IsUnlockedInRange(10, 15));
    EXPECT_FALSE(ProgressPoint(15, 0).IsUnlockedInRange(10, 20));

    PeliControl::IsEvent = true;
    EXPECT_TRUE(ProgressPoint(21, 1).IsUnlocked());
    EXPECT_FALSE(ProgressPoint(21, 1, 0, true).IsUnlocked());
}

}  // namespace
