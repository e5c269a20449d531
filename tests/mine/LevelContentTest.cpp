#include "mine/LevelContent.h"

#include "mine/LevelContentCap.h"
#include "tests/ExpectError.h"
#include "tests/foundation/NewPlayer.h"

namespace {

// Counts what a level counter tells.
class Listener : public std::enable_shared_from_this<Listener> {
public:
    void Hear(LevelContent& content) {
        content.OnLevelUp.Add(shared_from_this(), &Listener::CountLevel);
        content.OnXPAdded.Add(shared_from_this(), &Listener::CountXP);
    }
    int levels = 0, additions = 0;

private:
    void CountLevel() { ++levels; }
    void CountXP() { ++additions; }
};

class Levels : public NewPlayer {
protected:
    std::shared_ptr<Listener> heard = std::make_shared<Listener>();
    LevelContent mine{{0, 10, 20, 40}, 0, 0};
};

TEST_F(Levels, ExperienceCarriesOverSeveral) {
    heard->Hear(mine);
    mine.AddXP(1);
    EXPECT_EQ(mine.Level(), 1);  // level 0 takes nothing
    mine.AddXP(9 + 20 + 5);
    EXPECT_EQ(mine.Level(), 3);
    EXPECT_EQ(mine.CurrentLevelXP(), 5);
    EXPECT_EQ(mine.XPTillNextLevel(), 35);
    EXPECT_EQ(mine.ProgressString(), "5/40");
    EXPECT_EQ(heard->levels, 3);
    EXPECT_EQ(heard->additions, 2);

    mine.AddXP(1000);
    EXPECT_TRUE(mine.IsMaxLevel());
    EXPECT_EQ(mine.TotalXP(), 1035);
    EXPECT_EQ(mine.XPTillNextLevel(), 1073741824.0);
    mine.AddXP(5);
    EXPECT_EQ(mine.TotalXP(), 1035);
    EXPECT_EQ(heard->additions, 3);
    EXPECT_EQ(mine.LevelProgressPercentage(), 1);
}

TEST_F(Levels, AWrongTotalFromASaveIsCorrected) {
    struct {
        double saved, total, inLevel;
    } cases[] = {{10, 10, 0}, {25, 25, 15}, {30, 30, 20}, {31, 10, 0}, {9, 10, 0}};
    for (const auto& c : cases) {
        LevelContent loaded({0, 10, 20, 40}, 2, c.saved);
        EXPECT_EQ(loaded.TotalXP(), c.total);
        EXPECT_EQ(loaded.CurrentLevelXP(), c.inLevel);
    }
}

TEST_F(Levels, BoughtLevelsStopAtTheHighest) {
    LevelContent upgrade(10, 8);
    heard->Hear(upgrade);
    upgrade.AddLevels(0, true);
    EXPECT_EQ(heard->additions, 0);
    upgrade.AddLevels(5, false);
    EXPECT_EQ(upgrade.Level(), 10);
    EXPECT_EQ(upgrade.TotalXP(), 10);
    EXPECT_EQ(heard->levels, 1);
    EXPECT_EQ(heard->additions, 1);

    LevelContent other(10, 7);
    heard->Hear(other);
    other.AddLevel();
    other.AddLevelsToMax();
    EXPECT_EQ(heard->levels, 4);
}

TEST_F(Levels, ACopyPlaysOnItsOwn) {
    heard->Hear(mine);
    LevelContent copy(mine);
    copy.SetXP(15);
    EXPECT_EQ(copy.Level(), 2);
    EXPECT_EQ(mine.Level(), 0);
    EXPECT_EQ(heard->levels, 0);
    ExpectError("targetXP 3 is lower than currentXP 15!");
    copy.SetXP(3);
    EXPECT_EQ(copy.TotalXP(), 15);
}

TEST_F(Levels, CappedOnesGainOneAtATime) {
    LevelContentCap pass({0, 10, 20, 40}, 0, 0, false);
    for (int level = 1; level <= 3; ++level) {
        pass.AddXP(1000);
        EXPECT_EQ(pass.Level(), level);
        EXPECT_FLOAT_EQ(pass.CurrentLevelXP(), 0);
    }
    pass.AddXP(-5);
    EXPECT_EQ(pass.TotalXP(), 30);
    LevelContentCap overflowing(10, 2, 4, 1, 0, true);
    overflowing.AddXP(20 + 40 + 1);
    EXPECT_EQ(overflowing.Level(), 3);
    EXPECT_EQ(overflowing.CurrentLevelXP(), 1);
}

}  // namespace
