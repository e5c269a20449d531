#include "core/DataControl.h"
#include "economy/UpgradeControl.h"
#include "economy/skills/SkillTreeControl.h"
#include "tests/ExpectError.h"
#include "tests/mine/MinePlayer.h"

namespace {

class SkillTreeTest : public MinePlayer {
protected:
    SkillTreeTest() {
        inventory->Init();
        trees->Init();
        hub->PaivitaSkillTreeEdut();
    }

    SkillTreeNode& Node(SkillType type) { return *trees->GetNode(type); }
    void Learn(SkillType type) {
        while (!Node(type).IsCompleted()) Node(type).AddLevel();
    }
    void LearnAllButTheBalloon() {
        for (SkillTreeNode* node : trees->AllNodes()) {
            if (node->data.skillType != SkillType::RainbowBalloon) Learn(node->data.skillType);
        }
    }
    Ref<UpgradeControl> hub = pc->Object().Add<UpgradeControl>();
    Ref<SkillTreeControl> trees = GameObject::Make("Trees").Add<SkillTreeControl>();
};

TEST_F(SkillTreeTest, ASkillIsLearntLevelByLevelForPowerPoints) {
    SkillTreeNode &power = Node(SkillType::TapFrenzyMultiplier), &crumbs = Node(SkillType::TapFrenzyDestroyBlockHP);
    EXPECT_FALSE(power.PurchaseLevel()) << "without power points";
    inventory->AddPowerPoints(20);
    for (int level = 0; level < 3; ++level) {
        EXPECT_FALSE(crumbs.IsActive()) << "it waits for more of the other";
        EXPECT_TRUE(power.PurchaseLevel());
    }
    EXPECT_TRUE(crumbs.IsActive());
    EXPECT_EQ(inventory->PowerPoints(), 17);
    EXPECT_EQ(hub->tapFrenzyMultiplier, 17);

    Learn(SkillType::TapFrenzyMultiplier);
    EXPECT_FALSE(power.PurchaseLevel()) << "there is nothing left to learn";
    EXPECT_EQ(inventory->PowerPoints(), 17);
}

TEST_F(SkillTreeTest, PowerPointsGetDearerForEver) {
    const std::vector<BigDouble>& prices = SkillTreeControl::Data().powerPointsCoinsOstoHinnat;
    inventory->AddCoins(10);
    EXPECT_TRUE(trees->BuyPowerPoint(trees->PowerPointOstoHinta(), {}));
    EXPECT_EQ(inventory->PowerPoints(), 1);
    EXPECT_FALSE(trees->BuyPowerPoint(trees->PowerPointOstoHinta(), {}));
    EXPECT_EQ(trees->PowerPointsHintaTaso(), 1);
    inventory->AddCoins(BigDouble(1, 2000));
    while (trees->PowerPointsHintaTaso() < std::ssize(prices)) trees->BuyPowerPoint(trees->PowerPointOstoHinta(), {});
    EXPECT_EQ(trees->PowerPointOstoHinta(), prices.back() * BigDouble(1, 400));
    trees->BuyPowerPoint(trees->PowerPointOstoHinta(), {});
    EXPECT_EQ(trees->PowerPointOstoHinta(), prices.back() * BigDouble(1, 800));
}

TEST_F(SkillTreeTest, WhoHasLearntAllElseGetsTheRainbowBalloonAndKeepsIt) {
    EXPECT_FALSE(trees->RainbowBalloonUnlocked());
    LearnAllButTheBalloon();
    EXPECT_TRUE(trees->RainbowBalloonUnlocked());
    const int needed = trees->RainbowBalloonPowerPointsNeeded();
    EXPECT_EQ(trees->PowerPointsSpent(), needed);
    Node(SkillType::RainbowBalloon).AddLevel();

    trees->ResetTreesAndRefundPowerPoints();
    EXPECT_EQ(inventory->PowerPoints(), 0) << "it costs diamonds";
    inventory->AddDiamonds(1000);
    trees->ResetTreesAndRefundPowerPoints();
    EXPECT_EQ(inventory->PowerPoints(), needed);
    EXPECT_EQ(inventory->Diamonds(), 1000 - SkillTreeControl::Data().skillTreeResetHinta);
    EXPECT_EQ(hub->tapFrenzyMultiplier, 5);
    EXPECT_TRUE(trees->RainbowBalloonUnlocked());
}

TEST_F(SkillTreeTest, WhatWasLearntIsSavedAndWhatIsGoneIsLeftOut) {
    Learn(SkillType::SaleMultiplier);
    trees->TallennaTiedot();
    auto saved = SaveS::GetFile<SkillTreeTiedot>(SkillTreeControl::SAVE_FILE_NAME);
    saved->hintaTaso = 7;
    saved->treeSaveData.insert(saved->treeSaveData.begin(), {"felled", {{"leaf", 3}}});
    SaveS::SerializeFiles(true);
    SaveS::ResetCachedFiles();

    World::DestroyNow(&trees->Object());
    trees = GameObject::Make("Trees").Add<SkillTreeControl>();
    trees->Init();
    EXPECT_TRUE(Node(SkillType::SaleMultiplier).IsCompleted());
    EXPECT_EQ(trees->PowerPointsHintaTaso(), 7);
}

TEST_F(SkillTreeTest, EachSkillDoesWhatItsLevelSays) {
    struct Case {
        SkillType type;
        int level;
        float benefit;
    };
    for (const Case& c : {Case{SkillType::TapFrenzyMultiplier, 2, 13},
                          {SkillType::TapFrenzyMultiplierII, 1, 13},
                          {SkillType::TapFrenzyDroneMultiplier, 0, 1},
                          {SkillType::TapFrenzyDroneMultiplier, 2, 10},
                          {SkillType::DividendDiscoSpeedIncreaseII, 1, 0.5f},
                          {SkillType::SaleMultiplier, 0, 0.5f},
                          {SkillType::SaleMultiplier, 4, 0.75f},
                          {SkillType::SaleMultiplierII, 0, 0.5f},
                          {SkillType::SaleMultiplierII, 1, 1 - 1 / 7.0f},
                          {SkillType::SaleMultiplierIII, 0, 0.5f},
                          {SkillType::SaleMultiplierIII, 2, 0.99f},
                          {SkillType::AutoTapTapPerSII, 1, 25},
                          {SkillType::AutoTapExtraCoinsAmount, 1, 2},
                          {SkillType::HolyMineralsArtifactIncrease, 3, 2}}) {
        EXPECT_FLOAT_EQ(hub->HaeSkillTreeEtu(c.type, c.level, false), c.benefit) << EnumName(c.type) << " " << c.level;
    }
}

TEST_F(SkillTreeTest, OfSkillsThatReplaceOneAnotherTheFirstUnfinishedOneCounts) {
    Node(SkillType::TapFrenzyMultiplierII).SetCurrentLevel(1);
    EXPECT_EQ(hub->HaeSkillTreeEtu(SkillType::TapFrenzyMultiplierII, 3, true), 5);
    Learn(SkillType::TapFrenzyMultiplier);
    EXPECT_EQ(hub->HaeSkillTreeEtu(SkillType::TapFrenzyMultiplier, true), 33);
    // Each is worth having, also where the next one takes over.
    for (const MonenSkillinKetju& chain : SkillTreeControl::Data().monenSkillinKetjut) {
        float before = hub->HaeSkillTreeEtu(chain.ketju.front(), true);
        for (SkillType type : chain.ketju) {
            while (!Node(type).IsCompleted()) {
                Node(type).AddLevel();
                const float now = hub->HaeSkillTreeEtu(type, true);
                EXPECT_GE(now, before) << EnumName(type) << " " << Node(type).CurrentLevel();
                before = now;
            }
        }
    }
}

TEST_F(SkillTreeTest, TellsWhatTheNextLevelBrings) {
    const std::string green = "<color=green>";
    auto says = [&](SkillType type) {
        const std::string text = Node(type).Description();
        return text.substr(text.find('\n') + 1);
    };
    EXPECT_EQ(says(SkillType::TapFrenzyMultiplier), "x5 -> " + green + "x9</color>");
    EXPECT_EQ(says(SkillType::TapFrenzyDroneMultiplier), green + "x5</color>") << "there is nothing to compare it with";
    EXPECT_EQ(says(SkillType::DividendDiscoCoinMagnet), "");
    Learn(SkillType::DividendDiscoCoinMagnet);
    EXPECT_EQ(says(SkillType::DividendDiscoCoinMagnet), green + "Active</color>");
    EXPECT_EQ(says(SkillType::SaleMultiplier), "-50% -> " + green + "-60%</color>");
    EXPECT_EQ(says(SkillType::SaleDecreaseBlockHP), green + "-20%</color>");
    Learn(SkillType::SaleMultiplier);
    Learn(SkillType::SaleMultiplierII);
    EXPECT_EQ(says(SkillType::SaleMultiplierIII), "-94.1% -> " + green + "-98.0%</color>");
}

}  // namespace
