#include <gmock/gmock.h>

#include <functional>
#include <set>

#include "core/DataControl.h"
#include "core/TimeDateHandler.h"
#include "core/inventory/Inventory.h"
#include "core/save/SaveS.h"
#include "events/wheel/FortuneWheelSpinLoader.h"
#include "foundation/texts/Localization.h"
#include "tests/ExpectError.h"
#include "tests/GameHarness.h"
#include "tests/events/EnterEvent.h"
#include "world/background/BackgroundController.h"

namespace {

const std::string WINDOW = "Template Windows/EventWheel";
const std::string SPIN = WINDOW + "/Stage/Base/Buttons/Spin";

FortuneWheelSpinLoader& Wheel() {
    return *BackgroundController::Instance()->WheelSpinLoader();
}

// In the event's game, as soon as the player has hired somebody. Says how many diamonds he has meanwhile.
int TurnWheelOfEvent(GameHarness& game) {
    EnterEvent(game);
    game.Run(2);
    EXPECT_FALSE(game.Find("Hud/Sidebar/Wheel").Shown());
    DataControl::Inventory().AddCoins(1000);
    game.Tap("Hud/Panel/Mine Shop");
    game.Run(1);
    game.Tap("NewMiner_1/Buy");
    game.Call("UIControl.SuljeIkkunat");
    game.Run(1);
    const int diamonds = DataControl::Inventory().Diamonds();

    game.Tap("Hud/Sidebar/Wheel/Button");
    game.Run(1);
    game.Tap(SPIN);
    game.Run(1);
    EXPECT_EQ(DataControl::Inventory().Diamonds(), diamonds);
    return diamonds;
}

}  // namespace

TEST(FortuneWheel, DrawsNoElixirAtFirstUnlessThereIsNothingElse) {
    const auto drawn = [](const FortuneWheelData& data, bool isFirstSpin) {
        std::set<int> cells;
        for (int i = 0; i < 300; ++i) cells.insert(data.Draw(isFirstSpin));
        return cells;
    };
    FortuneWheelData data;
    data.cellData = {{{RewardType::elixir, 1}}, {{RewardType::gold, 1}}, {{RewardType::gold, 1}, 0}};
    EXPECT_THAT(drawn(data, true), testing::ElementsAre(1));
    EXPECT_THAT(drawn(data, false), testing::ElementsAre(0, 1));
    data.cellData = {{{RewardType::elixir, 1}}, {{RewardType::elixir, 2}}};
    EXPECT_THAT(drawn(data, true), testing::ElementsAre(0, 1));
}

TEST(FortuneWheel, PaysWhatItShowsOnceWhateverHappensWhileItTurns) {
    using Happens = std::function<void(GameHarness&)>;
    const std::vector<std::pair<const char*, Happens>> cases{
        {"nothing", [](GameHarness& game) { game.Run(5); }},
        {"he wants to leave",
         [](GameHarness& game) {
             game.Press(Key::Escape);
             game.Run(1);
             EXPECT_TRUE(game.Find(WINDOW).Shown()) << "all wait for the wheel";
             game.Run(4);
         }},
        {"all windows close", [](GameHarness& game) { game.Call("UIControl.SuljeIkkunat"); }},
        {"he leaves the app", [](GameHarness& game) { game.Pass(0.1); }},
        {"the app is killed", [](GameHarness& game) { game.Kill(), EnterEvent(game); }},
        {"he goes back to the main game", [](GameHarness& game) { game.Restart(), EnterEvent(game); }},
    };
    for (const auto& [what, happen] : cases) {
        SCOPED_TRACE(what);
        GameHarness game({.scene = "Peli"});
        game.SetFrameRate(20);
        const int diamonds = TurnWheelOfEvent(game);
        happen(game);
        game.Run(6);
        EXPECT_EQ(DataControl::Inventory().Diamonds(), diamonds + 7);
        EXPECT_FALSE(Wheel().IsFreeSpinAvailable());
        EXPECT_EQ(Wheel().LoadedSpins(), 5);
        game.Restart();
        EnterEvent(game);
        game.Run(3);
        EXPECT_EQ(DataControl::Inventory().Diamonds(), diamonds + 7);
    }
}

TEST(FortuneWheel, PaysAlsoWhenItsEventEndsWithoutThePlayer) {
    GameHarness game({.scene = "Peli"});
    game.SetFrameRate(20);
    const int diamonds = TurnWheelOfEvent(game);
    game.Kill();
    game.AwaitStreet();
    EventsData::file = "test/events";
    DataControl::PC().EndCurrentEvent(true, false);
    EXPECT_EQ(DataControl::Inventory().Diamonds(), diamonds + 7);
}

TEST(FortuneWheel, DoesntPayBeforeItStopsForWhoSpinsAtOnce) {
    GameHarness game({.scene = "Peli"});
    game.SetFrameRate(20);
    game.AwaitStreet();
    const int cell = Wheel().Spin();
    game.Run(4);
    Wheel().SaveData();
    EXPECT_EQ(SaveS::GetFile<FortuneWheelSaveData>("FortuneWheelSave")->owedCell, cell);
}

TEST(FortuneWheel, TakesAnAdvertisementForASpinThatIsntFree) {
    GameHarness game({.scene = "Peli"});
    game.SetFrameRate(20);
    const int diamonds = TurnWheelOfEvent(game);
    game.Run(6);
    game.Tap(SPIN);
    game.Run(10.5);
    EXPECT_EQ(Wheel().LoadedSpins(), 5);
    game.Tap("Template Windows/Ad/Done");
    game.Run(7);
    EXPECT_EQ(Wheel().LoadedSpins(), 4);
    EXPECT_EQ(DataControl::Inventory().Diamonds(), diamonds + 14);

    // While there is none to watch, the button is grey, and the line below says so.
    const auto hint = [&] { return game.Print(WINDOW + "/Stage/Base/Next.Text.text").Text(); };
    EXPECT_NE(hint(), Localization::FromKey("not ready"));
    AllowErrors("Rewarded ad failed to load");
    game.Call("TownAds.SetSupply", {"failsToLoad"});
    game.Press(Key::Escape);
    game.Run(1);
    game.Tap("Hud/Sidebar/Wheel/Button");
    game.Run(1);
    EXPECT_EQ(hint(), Localization::FromKey("not ready"));
    game.Call("TownAds.SetSupply", {"plenty"});
    EXPECT_NE(hint(), Localization::FromKey("not ready")) << "it is there again before his eyes";
}

TEST(FortuneWheel, SpinsComeWithTimeAndOneADayIsFree) {
    GameHarness game({.scene = "Peli"});
    game.SetFrameRate(10);
    game.AwaitStreet();
    EXPECT_TRUE(Wheel().IsFreeSpinAvailable());
    EXPECT_EQ(Wheel().LoadedSpins(), 5);
    game.Pass(1.9);
    Wheel().Spin();
    Wheel().Spin();
    Wheel().Spin();
    EXPECT_FALSE(Wheel().IsFreeSpinAvailable());
    EXPECT_EQ(Wheel().LoadedSpins(), 3);
    game.Pass(1.9);
    EXPECT_EQ(Wheel().LoadedSpins(), 3) << "the time when there was no room doesn't count";
    DataControl::PC().PassTime(4 * 3600, true, false);
    EXPECT_EQ(Wheel().LoadedSpins(), 3) << "nor does a time warp";
    game.Restart();
    game.AwaitStreet();
    game.Pass(0.2);
    EXPECT_EQ(Wheel().LoadedSpins(), 4);
    game.Pass(50);
    EXPECT_EQ(Wheel().LoadedSpins(), 5);
    EXPECT_TRUE(Wheel().IsFreeSpinAvailable());
    Wheel().Spin();
    EXPECT_FALSE(Wheel().IsFreeSpinAvailable()) << "they don't add up";
    EXPECT_EQ(Wheel().LoadedSpins(), 5);
}
