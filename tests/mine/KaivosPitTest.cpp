#include <gmock/gmock.h>

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/inventory/Inventory.h"
#include "core/save/SaveS.h"
#include "mine/data/MineData.h"
#include "mine/pit/Mineshaft.h"
#include "tests/ExpectError.h"
#include "tests/mine/MinePlayer.h"

namespace {

using testing::SizeIs;

class KaivosPitTest : public MinePlayer {
protected:
    // The pit of a planet that the player has just come to.
    std::map<int, std::shared_ptr<MineshaftRewardSaveData>> PitOf(int planet, int galaxy = 0) {
        pc->SetPrestige(planet);
        pc->SetGalaxy(galaxy);
        Mineshaft::SaveData()->currentPlanetRewards.clear();
        pc->Object().Add<Kaivos>()->Milestones();
        return Mineshaft::SaveData()->currentPlanetRewards;
    }
    static int CountOf(RewardType type, const std::map<int, std::shared_ptr<MineshaftRewardSaveData>>& pit) {
        return static_cast<int>(
            std::ranges::count_if(pit, [&](const auto& entry) { return entry.second->reward.tyyppi == type; }));
    }
};

TEST_F(KaivosPitTest, HoldsItsPlanetsRewardsBesideNewOres) {
    const MineData& mine = DataControl::MineData();
    for (int planet : {0, 1, 4}) {
        SCOPED_TRACE(planet);
        auto pit = PitOf(planet);
        EXPECT_EQ(CountOf(RewardType::chest, pit), mine.GetChestCountInPlanet(planet + 1));
        EXPECT_EQ(pit.begin()->first, 3) << "where the pit opens";
        EXPECT_LE(pit.rbegin()->first, pc->NextPrestigeLevel() - 10);
        for (const auto& [level, reward] : pit) {
            EXPECT_EQ(mine.UnlockedOreIndex(level), -1) << level;
            EXPECT_GT(reward->reward.maara, 0) << level;
        }
    }
    // What was mined on the planet before only holds coins.
    for (const auto& [level, reward] : PitOf(1)) {
        EXPECT_TRUE(level > 100 || reward->reward.IsCoins()) << level;
    }
    Inventory::Stats().maxPrestige = 2;
    auto known = PitOf(1);
    EXPECT_EQ(CountOf(RewardType::coins, known), std::ssize(known));
}

TEST_F(KaivosPitTest, GivesCoinsByTheIncomeOfTheirDayAndEachRewardOnce) {
    kaivos->Milestones();
    SaveS::SetKey("KaivosLevel", 9);
    DataControl::Inventory().AddFlames(1e6, true);
    auto waiting = kaivos->UnclaimedMilestoneRewards();
    std::vector<int> levels{3, 4, 5, 6, 7, 8, 9};
    const auto newOres =
        std::erase_if(levels, [](int level) { return DataControl::MineData().UnlockedOreIndex(level) >= 0; });
    ASSERT_GT(newOres, 0u);
    ASSERT_THAT(waiting, SizeIs(levels.size())) << "levels 3 to 9, but for those with a new ore";
    EXPECT_EQ(waiting.front().Reward()->maara, 100) << "without any income";

    MineshaftRewardSaveData& coins = *waiting.front().rewardData;
    coins.SaveCPS(1000);
    EXPECT_GE(coins.reward.maara, 50'000);
    EXPECT_LE(coins.reward.maara, 100'000);

    EXPECT_EQ(waiting.front().ClaimReward()->maara, coins.reward.maara);
    EXPECT_THAT(kaivos->UnclaimedMilestoneRewards(), SizeIs(levels.size() - 1));
    ExpectError("reward has already been claimed");
    EXPECT_FALSE(waiting.front().ClaimReward());
    ExpectError("has no reward");
    EXPECT_FALSE(kaivos->GetMilestoneForLevel(DataControl::MineData().GetOreUnlockLevel(1))->ClaimReward());
}

TEST_F(KaivosPitTest, IsntFullAgainIfItsFileIsLost) {
    SaveS::SetKey("KaivosLevel", 40);
    DataControl::Inventory().AddFlames(1e6, true);
    EXPECT_THAT(kaivos->UnclaimedMilestoneRewards(), SizeIs(0));
}

TEST_F(KaivosPitTest, IsFilledAgainBelowWhatATornFileTellsOf) {
    const auto whole = PitOf(4);
    const int torn = 180, claimed = 420;
    MineshaftSaveData& save = *Mineshaft::SaveData();
    save.maxClaimedRewardLevel = claimed;
    std::erase_if(save.currentPlanetRewards, [&](const auto& entry) { return entry.first > torn; });
    pc->Object().Add<Kaivos>()->Milestones();
    for (const auto& [level, reward] : whole) {
        ASSERT_TRUE(save.currentPlanetRewards.contains(level)) << level;
        EXPECT_EQ(save.currentPlanetRewards[level]->isClaimed, level > torn && level <= claimed) << level;
    }
    EXPECT_THAT(save.currentPlanetRewards, SizeIs(whole.size()));
}

TEST_F(KaivosPitTest, RemembersHowFarItWasEmptied) {
    MineshaftSaveData& save = *Mineshaft::SaveData();
    save.maxClaimedRewardLevel = 40;
    save.ResetRewardsOnPrestige(false);
    EXPECT_EQ(save.maxClaimedRewardLevelOnGalaxySwitch, 0);
    save.maxClaimedRewardLevel = 60;
    save.ResetRewardsOnPrestige(true);
    EXPECT_EQ(save.maxClaimedRewardLevelOnGalaxySwitch, 60);
    EXPECT_EQ(save.maxClaimedRewardLevel, 0);

    // Back on the planet that he left for another galaxy, only coins lie that far.
    SaveS::SetKey("PrestigeAtGalaxySwitch", 0);
    for (const auto& [level, reward] : PitOf(0, 1)) {
        EXPECT_TRUE(level > 60 || reward->reward.IsCoins()) << level;
    }
    EXPECT_GT(CountOf(RewardType::chest, PitOf(0, 1)), 0);
}

}  // namespace
