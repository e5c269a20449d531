#include <gtest/gtest.h>

#include "engine/data/Prototype.h"
#include "engine/ui/Text.h"
#include "mine/data/MineData.h"
#include "mine/display/MittariRewards.h"
#include "mine/display/TulimittariUI.h"
#include "tests/mine/MineAtWork.h"

namespace {

TEST(Gauges, GiveTheNextRewardThatTheyHavePassed) {
    MittariRewards gauge{{{.vaadittavatPoints = 50}, {.vaadittavatPoints = 80}, {.vaadittavatPoints = 100}}};
    EXPECT_EQ(gauge.CheckForReward(100, 50), &gauge.rewards[1]);
    EXPECT_EQ(gauge.CheckForReward(100, 80), nullptr) << "it has only just reached it";
    EXPECT_EQ(gauge.SeuraavanReward(80), &gauge.rewards[2]);
    EXPECT_EQ(gauge.SeuraavanReward(100), nullptr);
}

class FlameGauge : public MineAtWork {
protected:
    std::string TextOf(const char* path) { return gauge->Object().Find(path)->Get<Text>()->GetText(); }
    bool IsShown(const char* path) { return gauge->Object().Find(path)->Active(); }

    Ref<TulimittariUI> gauge;
};

TEST_F(FlameGauge, TellsHowFarTheFlamesReach) {
    for (auto [share, angle] : {std::pair{1.0f, -110.0f}, {0.5f, 0}, {0, 110}, {1.5f, -110}}) {
        EXPECT_EQ(TulimittariUI::OsoittimenKulmaProsentinMukaan(share), angle) << share;
    }
    Start(12);
    gauge = Prototype::Get("hud/FlameGauge").Make(nullptr).Get<TulimittariUI>();
    Flames(0);
    gauge->RefreshUI();
    EXPECT_TRUE(IsShown("Dial/Ice"));
    EXPECT_FALSE(IsShown("Dial/Flame"));
    EXPECT_EQ(TextOf("Ahead/Label"), "+1");

    const MineData& mine = DataControl::MineData();
    Flames(mine.FreezingData()->FlamesNeeded(12).ToDouble() - 0.1);
    gauge->RefreshUI();
    EXPECT_EQ(TextOf("Spare"), "§-1") << "a frozen mine never lacks 0 flames";

    Flames(mine.FreezingData()->FlamesNeeded(15).ToDouble() + 0.01);
    gauge->RefreshUI();
    EXPECT_FALSE(IsShown("Dial/Ice"));
    EXPECT_EQ(TextOf("Ahead/Label"), "+4");

    Start(1);
    Flames(250);
    gauge->RefreshUI();
    EXPECT_EQ(TextOf("Spare"), "§250") << "where nothing can freeze yet, all are spare, and no more than that";

    Start(kaivos->MaxLevel());
    gauge->RefreshUI();
    EXPECT_EQ(TextOf("Ahead/Label"), "Max");
    EXPECT_FALSE(IsShown("Spare"));
}

}  // namespace
