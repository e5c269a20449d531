#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "foundation/texts/Localization.h"
#include "tasks/cutscenes/IntroController.h"
#include "tests/GameHarness.h"

namespace {

// Taps through the scene that is on, and tells what was said.
std::vector<std::string> Watch(GameHarness& game) {
    std::vector<std::string> lines;
    auto line = [&] { return game.Print("Cutscene/Panel/Words.Text.text").Text(); };
    game.Run(0.1);
    while (lines.empty() || line() != lines.back()) {
        lines.push_back(line());
        EXPECT_TRUE(DataControl::PC().IsCutsceneActive);
        game.Tap("Cutscene/Tap");
        game.Run(0.1);
    }
    return lines;
}

}  // namespace

TEST(CutsceneTest, EachSceneIsSeenToItsEndAndLeadsToTheOtherPlanet) {
    GameHarness game({.scene = "Peli"});
    // Whoever moves again hears something else, until he has heard it all.
    for (int planet = 2; planet <= 5; ++planet) {
        game.Run(2);
        game.Call("IntroController.AloitaPrestigeSiirtymaAnim");
        const std::vector<std::string> lines = Watch(game);
        ASSERT_EQ(lines.size(), 5u);
        EXPECT_EQ(lines[0], Localization::FromKey(fmt::format("planet cutscene {}.1", (planet - 2) % 3 + 1)));
        EXPECT_THAT(lines[3], testing::HasSubstr(fmt::format("Planet {}", planet)));
        game.Run(4);
        ASSERT_EQ(DataControl::PC().Planet(), planet);
    }
    for (int galaxy = 1; galaxy <= 2; ++galaxy) {
        game.Run(2);
        game.Call("IntroController.AloitaGalaksiSiirtyma", {galaxy == 1});
        EXPECT_EQ(Watch(game).size(), galaxy == 1 ? 8u : 4u);
        game.Run(4);
        ASSERT_EQ(DataControl::PC().Galaxy(), galaxy);
    }
}

TEST(CutsceneTest, TheLastChiefLeavesInTheMiddleOfTheTalk) {
    GameHarness game({.scene = "Peli"});
    game.Run(2);
    auto isAskedToSkip = [&] { return game.Find("Cutscene/Skip").Shown(); };
    auto tap = [&](int times) {
        for (; times > 0; --times) {
            game.Tap("Cutscene/Tap");
            game.Run(0.1);
        }
    };
    game.Call("IntroController.Aloita");
    game.Run(1);
    tap(3);
    EXPECT_FALSE(isAskedToSkip());
    tap(1);
    EXPECT_TRUE(isAskedToSkip()) << "he is in a hurry";
    game.Run(6);
    tap(4);
    EXPECT_TRUE(game.Find("Room/Chief").Shown());
    game.Run(9);
    EXPECT_FALSE(game.Find("Room/Chief").Active());
    EXPECT_EQ(game.Print("Cutscene/Panel/Words.Text.text").Text(), Localization::FromKey("intro cutscene 8"));
    tap(7);
    game.Run(1);
    EXPECT_FALSE(DataControl::PC().IsCutsceneActive) << "the game goes on";

    game.Call("IntroController.Aloita");
    game.Run(1);
    tap(4);
    game.Tap("Cutscene/Skip");
    game.Run(1);
    EXPECT_FALSE(DataControl::PC().IsCutsceneActive);
}
