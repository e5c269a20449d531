#include <gtest/gtest.h>

#include "engine/ui/Canvas.h"
#include "online/social/CloudDBControl.h"
#include "tests/GameHarness.h"
#include "world/people/Consultant.h"
#include "world/people/PlayerConsultant.h"
#include "world/street/Spawner.h"

namespace {

class StreetConsultantsTest : public testing::Test {
protected:
    StreetConsultantsTest() { game.AwaitStreet(); }

    static void Visit(const std::string& who, double seconds = 3600) {
        CloudDBControl::Instance()->CreateConsultant(
            {.userID = who, .username = who, .selectedCustomizations = {{"hat", who == "Bea" ? "cake" : "egg"}}},
            seconds);
    }
    static std::vector<std::string> InStreet() {
        std::vector<std::string> who;
        for (const Ref<Consultant>& consultant : Spawner::SpawnedConsultants()) who.push_back(consultant->UserID());
        return who;
    }

    GameHarness game{{.scene = "Peli"}};
};

using Names = std::vector<std::string>;

TEST_F(StreetConsultantsTest, NoMoreThanFiveStrollAndNobodyTwice) {
    for (const char* who : {"Ada", "Bea", "Cid", "Dot", "Eve", "Fay"}) Visit(who);
    // Also when the window of friends signs the player in once more.
    (void)CloudDBControl::InitAsync(false);
    EXPECT_EQ(InStreet(), (Names{"Ada", "Bea", "Cid", "Dot", "Eve"}));
    game.Restart();
    game.AwaitStreet();
    EXPECT_TRUE(InStreet().empty()) << "none of them is a friend";
}

TEST_F(StreetConsultantsTest, WhoseTimeIsOverWalksOutAndWhoIsRemovedIsGone) {
    Visit("Ada", 5);
    Visit("Bea");
    Ref<Consultant> ada = Spawner::SpawnedConsultants().front();
    game.Run(7);
    EXPECT_TRUE(ada->IsLeaving());
    const float x = ada->Object().Position().x;
    game.Run(2);
    EXPECT_NEAR(ada->Object().Position().x, x - 2, 0.1);
    Visit("Ada");
    EXPECT_EQ(InStreet(), (Names{"Ada", "Bea", "Ada"})) << "and another one comes meanwhile";
    Spawner::RemoveConsultant("Bea");
    game.Run(20);
    EXPECT_EQ(InStreet(), Names{"Ada"});
    EXPECT_FALSE(ada);
}

TEST_F(StreetConsultantsTest, EachLabelCanBeRead) {
    for (const char* who : {"Ada", "Bea", "Cid", "Dot", "Eve"}) Visit(who);
    const auto areaOf = [](const Ref<Consultant>& consultant) {
        const GameObject& label = *consultant->Object().Find("Label");
        EXPECT_GT(label.ToWorld().xx, 0) << "it is mirrored";
        const Box rect = label.LocalRect();
        return Box{label.ToWorld() * rect.min, label.ToWorld() * rect.max};
    };
    int touching = 0;
    constexpr int looks = 240;
    for (int i = 0; i < looks; ++i) {
        game.Run(0.25);
        const auto& all = Spawner::SpawnedConsultants();
        for (std::size_t one = 0; one < all.size(); ++one) {
            for (std::size_t other = 0; other < one; ++other) touching += areaOf(all[one]).Overlaps(areaOf(all[other]));
        }
    }
    EXPECT_LT(touching, looks / 20) << "only for a moment, when two meet";
}

TEST_F(StreetConsultantsTest, ThePlayersOwnWalksAwayAndSaysWhereTo) {
    Spawner::SpawnPlayerConsultant({.userID = "x", .username = "<b>Ada $"});
    Ref<PlayerConsultant> own = World::Find<PlayerConsultant>();
    game.Run(1);
    EXPECT_TRUE(own->IsTalking());
    game.Run(15);
    EXPECT_FALSE(own);

    Spawner::SpawnPlayerConsultant({.userID = "x", .username = "Ada"});
    own = World::Find<PlayerConsultant>();
    CloudDBControl::Events().OnConsultantStatusChanged(ConsultantStatus::returned);
    game.Run(0.1);
    EXPECT_FALSE(own) << "he is at home again: the game had been closed meanwhile";
}

}  // namespace
