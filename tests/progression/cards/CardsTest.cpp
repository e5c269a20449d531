#include <gmock/gmock.h>

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/RarityAliakset.h"
#include "core/inventory/InventorySaveData.h"
#include "economy/UpgradeControl.h"
#include "mine/data/MineShopData.h"
#include "mine/data/OreData.h"
#include "progression/cards/CardHelpers.h"
#include "progression/cards/CardLevelContainer.h"
#include "progression/cards/CardsData.h"
#include "tests/ExpectError.h"
#include "tests/mine/MinePlayer.h"

namespace {

using testing::ElementsAre;

class CardsTest : public MinePlayer {
protected:
    CardsTest() {
        inventory->Init();
        hub->Init();
        kaivos->Init();
    }
    static const CardsData& Cards() { return DataControl::CardsData(); }
    static const Card& Find(CardType type) { return *Cards().GetCardByType(type); }

    Ref<UpgradeControl> hub = pc->Object().Add<UpgradeControl>();
};

TEST_F(CardsTest, CopiesAreEnoughForAsManyLevelsAsTheyAddUpTo) {
    const std::vector<int> copies{0, 1, 2, 4};
    for (auto [held, level] : {std::pair{-1, -1}, {0, 0}, {1, 1}, {2, 1}, {3, 2}, {6, 2}, {7, 3}, {500, 3}}) {
        EXPECT_EQ(CardHelpers::CorrespondingInd(copies, held), level) << held << " copies";
    }
    EXPECT_EQ(CardHelpers::CorrespondingInd({}, 5), -1);

    // Common cards take 0, 1, 2, 4, 8 and so on.
    struct Case {
        int held, level;
        const char* progress;
        bool canLevelUp;
    };
    for (const Case& c : {Case{1, 1, "0/2", false}, {3, 1, "2/2", true}, {4, 1, "3/2", true}, {5, 3, "0/10", false}}) {
        const CardLevelContainer card(c.held, c.level, Rarity::common);
        EXPECT_EQ(card.ProgressStr(), c.progress) << c.held << " copies on level " << c.level;
        EXPECT_EQ(card.CanLevelUp(), c.canLevelUp) << c.held << " copies on level " << c.level;
    }
}

TEST_F(CardsTest, RiseForCopiesAndElixirUpToTheirLastLevel) {
    const Card& card = Find(CardType::tapDmgBoost);
    inventory->AddCard(card.ID, 1);
    EXPECT_EQ(card.Level(), 1) << "the first one works at once, and is free";
    inventory->AddElixir(1000);
    EXPECT_FALSE(card.CanLevelUp()) << "copies are missing";
    inventory->AddCard(card.ID, 2);
    EXPECT_TRUE(card.CanLevelUp());
    inventory->ConsumeElixir(1000);
    EXPECT_FALSE(card.CanLevelUp());
    EXPECT_TRUE(card.MissingCardCurrency());
    ExpectError("Level up Iron Finger failed, not enough resources: 3/2 cards, 0/150");
    inventory->LevelUpCard(card.ID);

    inventory->AddCard(card.ID, 500);
    while (card.HasNextLevel()) {
        inventory->AddElixir(card.ElixirCost());
        inventory->LevelUpCard(card.ID);
    }
    EXPECT_EQ(inventory->Elixir(), 0);
    inventory->AddElixir(1000000);
    EXPECT_EQ(card.Level(), 12);
    EXPECT_FALSE(card.CanLevelUp() || card.MissingCardCurrency());
    const CardLevelContainer progress(card);
    EXPECT_EQ(progress.ProgressStr(), "Max");
    EXPECT_EQ(progress.ProgressPercentage(), 1);
    EXPECT_FALSE(progress.CanLevelUp());
    ExpectError("there is no level above 12");
    inventory->LevelUpCard(card.ID);
    EXPECT_EQ(inventory->Elixir(), 1000000);
}

TEST_F(CardsTest, DiamondsPayForWhatIsMissing) {
    EXPECT_EQ(CardHelpers::GetMissingResourcesCost(Rarity::rare, 0, 0), 0);
    EXPECT_EQ(CardHelpers::GetMissingResourcesCost(Rarity::rare, 2, -5), 30);
    EXPECT_EQ(CardHelpers::GetMissingResourcesCost(Rarity::rare, 0, 1), 2) << "ten elixir cost 1.5";
    EXPECT_EQ(CardHelpers::GetMissingResourcesCost(Rarity::rare, 1, 12), 18);
    for (int level : {-1, CardHelpers::LastLevel(Rarity::rare)}) {
        ExpectError("Elixir cost not defined for rare card level " + std::to_string(level));
        EXPECT_EQ(CardHelpers::ElixirNeededForUpgrade(level, Rarity::rare), 999999);
    }
}

TEST_F(CardsTest, CanBeFoundFromAPlanetOnAndMinersOnesOnceTheyCanBeHired) {
    const Card& tap = Find(CardType::tapDmgBoost);
    const Card& reserve = Find(CardType::reserveCoinsMultiplier);
    const Card& hacker = *Cards().GetLinkedMinerCard(AutominerName::billH4cm4n);
    EXPECT_TRUE(tap.IsUnlocked());
    EXPECT_FALSE(reserve.IsUnlocked());
    EXPECT_EQ(reserve.GetUnlockText(), "Planet 2");
    EXPECT_EQ(hacker.GetUnlockText(), "Planet 2");
    Inventory::Stats().maxPrestige = 1;
    EXPECT_TRUE(reserve.IsUnlocked());
    EXPECT_FALSE(hacker.IsUnlocked());
    EXPECT_EQ(hacker.GetUnlockText(), "Tier 5");
    kaivos->unlockedAutominers.insert(AutominerName::billH4cm4n);
    EXPECT_TRUE(hacker.IsUnlocked());

    const Card& late = Find(CardType::allMinersDmgMultiplier2);
    inventory->AddCard(late.ID, 1);
    EXPECT_TRUE(late.IsUnlocked()) << "who has it knows it";
}

TEST_F(CardsTest, InAnEventTheyCanBeFoundFromALevelOfItsMineOn) {
    PeliControl::IsEvent = true;
    const Card first{.ID = 1000, .unlockLevel = 1}, later{.ID = 1001, .unlockLevel = 20};
    Inventory::Stats().maxLevelReached = 1;
    EXPECT_TRUE(first.IsUnlocked());
    EXPECT_EQ(later.GetUnlockText(), "Level 20");
    Inventory::Stats().maxLevelReached = 20;
    EXPECT_FALSE(later.IsUnlocked()) << "the pit hasn't told him yet";
    Inventory::SaveData().cardsFound.insert(1001);
    EXPECT_TRUE(later.IsUnlocked());
    PeliControl::IsEvent = false;
}

TEST_F(CardsTest, ADrawGivesOneThatCanBeFound) {
    CardsData cards;
    for (auto [ID, planet, disabled] :
         {std::tuple{1000, 1, false}, {1001, 1, false}, {1002, 9, false}, {1003, 1, true}}) {
        cards.cards.push_back(
            {.data = {.rarity = Rarity::rare}, .ID = ID, .unlockPlanet = planet, .disabled = disabled});
    }
    std::set<int> drawn;
    for (int i = 0; i < 100; ++i) drawn.insert(cards.GetRandomCardIDFromUnlocked(Rarity::rare));
    EXPECT_THAT(drawn, ElementsAre(1000, 1001));
    EXPECT_EQ(cards.GetRandomCardIDFromUnlocked(Rarity::rare, {1000}), 1001);
    ExpectError("Couldn't get a random rare card");
    EXPECT_EQ(cards.GetRandomCardIDFromUnlocked(Rarity::rare, {1000, 1001}), -1);
}

TEST_F(CardsTest, RarerThingsComeTheMoreOftenTheMoreOfThemAreKnown) {
    const RarityAliakset rarities{{{.rarity = Rarity::common},
                                   {.rarity = Rarity::uncommon, .resurssinBaseTn = 0.25f, .resurssinTnLisa = 0.05f},
                                   {.rarity = Rarity::rare, .resurssinBaseTn = 0.125f}}};
    EXPECT_THAT(rarities.HaeTnTaul({}), ElementsAre(1, 0, 0));
    Ore common, uncommon;
    uncommon.rarity = Rarity::uncommon;
    EXPECT_THAT(rarities.HaeTnTaul({&common, &uncommon, &uncommon, &uncommon}),
                ElementsAre(testing::FloatEq(0.65f), testing::FloatEq(0.35f), 0));
}

// What other rooms rely on, and what players would stumble over.
TEST_F(CardsTest, TheCatalogueIsWhole) {
    std::set<int> IDs;
    std::map<CardType, int> ofKind;
    for (const Card& card : Cards().cards) {
        const std::string& name = card.data.name.Value();
        const Rarity rarity = card.data.rarity;
        EXPECT_TRUE(IDs.insert(card.ID).second) << name << " has the ID of another one: " << card.ID;
        const bool isOnly = card.data.IsMinerCard() || ++ofKind[card.data.type] == 1;
        EXPECT_TRUE(isOnly) << name << " does what another one does";
        EXPECT_EQ(std::ssize(card.boostMultipliers), CardHelpers::LastLevel(rarity) + 1) << name;
        for (int level = 1; level < CardHelpers::LastLevel(rarity); ++level) {
            EXPECT_NE(card.EffectText(level), card.EffectText(level + 1)) << name << " is no better on the next level";
        }
    }
    for (Rarity rarity : {Rarity::common, Rarity::uncommon, Rarity::rare, Rarity::epic, Rarity::legendary}) {
        EXPECT_EQ(CardHelpers::LevelRequiredCards(0, rarity), 0);
        EXPECT_EQ(CardHelpers::LevelRequiredCards(1, rarity), 1);
        EXPECT_EQ(CardHelpers::ElixirNeededForUpgrade(0, rarity), 0) << "new cards would stay on level 0";
        CardHelpers::ElixirNeededForUpgrade(CardHelpers::LastLevel(rarity) - 1, rarity);
    }
    for (const AutominerinHahmoSetup& miner : DataControl::MineShopData().autominerhahmot) {
        EXPECT_TRUE(Cards().GetLinkedMinerCard(miner.autominer)) << miner.displayNimi.Value();
    }

    // The season pass, an offer, the first epic chest and old saves name these.
    EXPECT_EQ(Cards().GetCardByID(0)->data.rarity, Rarity::legendary);
    EXPECT_EQ(Cards().GetCardByID(3)->data.rarity, Rarity::rare);
    EXPECT_EQ(Cards().GetCardByID(5)->data.type, CardType::tapDmgBoost);
    for (int ID : {2, 4, 24, 25}) EXPECT_TRUE(Cards().GetCardByID(ID));
    // Chests of the first planet have something to draw from.
    for (auto [rarity, count] : {std::pair{Rarity::common, 5},
                                 {Rarity::uncommon, 5},
                                 {Rarity::rare, 2},
                                 {Rarity::epic, 2},
                                 {Rarity::legendary, 1}}) {
        EXPECT_GE(CardHelpers::UniqueCardsUnlocked(rarity), count) << EnumName(rarity);
    }
}

}  // namespace
