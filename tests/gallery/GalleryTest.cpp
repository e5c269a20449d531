#include <gmock/gmock.h>

#include "foundation/texts/FormatExtensions.h"
#include "tests/GameHarness.h"

using testing::IsEmpty;

namespace {

class GalleryTest : public testing::Test {
protected:
    void Open(const std::string& page) {
        game.Tap("Bar/Buttons/" + page);
        game.Run(0.3);
    }
    std::vector<std::string> TargetsIn(const std::string& part) {
        std::vector<std::string> paths;
        for (const auto& target : game.Look()) {
            if (target.path.find(part) != std::string::npos) paths.push_back(target.path);
        }
        return paths;
    }
    int Coins() { return std::stoi(game.Print("Coins/Amount.Text.text").Text()); }

    GameHarness game{{.scene = "Gallery"}};
};

}  // namespace

// Whatever the player taps, in whatever order it stands there, must not lead to an error; the log is watched.
TEST_F(GalleryTest, BearsEveryTap) {
    for (const char* page : {"Controls", "Texts", "Shop", "Pictures", "Sounds"}) {
        SCOPED_TRACE(page);
        Open(page);
        std::vector<std::string> paths = TargetsIn("/Body/");
        for (const std::string& path : paths) {
            // One tap may cover or remove what comes next, as an unfolded list does.
            if (!TargetsIn(path).empty()) game.Tap(path);
            game.Run(0.1);
        }
        game.Press(Key::Escape);
        game.Run(0.3);
        EXPECT_THAT(TargetsIn("Windows/"), IsEmpty());
    }
}

TEST_F(GalleryTest, SellsWhatThePlayerCanPay) {
    Open("Shop");
    std::string row = "Rows/ShopRow[1]";
    EXPECT_EQ(game.Print(row + "/Buy/Face/Price.Text.text").Text(), "<sprite=0>25");
    game.Tap(row + "/Buy");
    EXPECT_EQ(game.Print(row + "/Buy/Face/Price.Text.text").Text(), "<sprite=0>37");
    EXPECT_EQ(game.Print(row + "/Name.Text.text").Text(), "Pickaxe <color=#FFD98A>1</color>");
}

TEST_F(GalleryTest, WritesPricesAsThePlayerLikesToReadThem) {
    Open("Shop");
    game.Tap("Tabs/Prices");
    const std::string price = "Prices/Lines/Coins/First/Face/Price.Text.text";
    EXPECT_EQ(game.Print(price).Text(), "<sprite=0>2.90T");
    FormatExtensions::useScientificNotation = true;
    game.Run(0.1);
    EXPECT_EQ(game.Print(price).Text(), "<sprite=0>2.9E+12");
}

TEST_F(GalleryTest, GivesAwayAGiftEveryFewSeconds) {
    Open("Shop");
    game.Tap("Tabs/Prices");
    const std::string gift = "Prices/Lines/Free/Second";
    for (int round = 0; round < 2; ++round) {
        game.Run(0.1);
        game.Tap(gift);
        EXPECT_EQ(game.Print(gift + "/Face/Price.Text.text").Text(), "5s") << "taps don't hurry it";
        game.Run(5.1);
        EXPECT_EQ(game.Print(gift + "/Face/Price.Text.text").Text(), "Free");
        game.Tap(gift);
    }
}

// The street lives by itself: the cart brings a rock, the miner breaks it, coins fly into the wallet.
TEST_F(GalleryTest, MinesWithoutThePlayer) {
    game.Run(12);
    int before = Coins();
    game.Tap("Miner/Bubble");
    game.Run(12);
    EXPECT_GT(Coins(), before + 12);
}

TEST_F(GalleryTest, ShowsTheMapThroughItsOwnCamera) {
    game.Run(3);
    game.Tap("Bar/Buttons/Map");
    game.Tap("Map/Factory");
    EXPECT_EQ(game.Print("Map/Factory/Label.Text.text").Text(), "<sprite=0> 0");
    game.Tap("Bar/Buttons/Map");
    game.Tap("Ore");
}
