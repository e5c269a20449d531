#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/audio/Audio.h"
#include "foundation/texts/Localization.h"
#include "tasks/cutscenes/IntroController.h"
#include "tests/GameHarness.h"

namespace {

std::string Words(GameHarness& game) {
    return game.Print("Cutscene/Panel/Words.Text.text").Text();
}

// Taps through the scene that is on, and tells what stood there at each tap, till nothing new came.
std::vector<std::string> Watch(GameHarness& game) {
    std::vector<std::string> lines;
    game.Run(0.1);
    const auto isOver = [&] {
        return lines.size() > 2 && lines.back() == lines.end()[-2] && lines.back() == lines.end()[-3];
    };
    while (!isOver()) {
        lines.push_back(Words(game));
        EXPECT_TRUE(DataControl::PC().IsCutsceneActive);
        game.Tap("Cutscene/Tap");
        game.Run(0.1);
    }
    lines.resize(lines.size() - 2);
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
        const std::vector<std::string> lines = Watch(game);
        EXPECT_EQ(lines.size(), galaxy == 1 ? 9u : 4u);
        if (galaxy == 1) {
            EXPECT_EQ(lines[5], lines[6]) << "there is something to see first";
        }
        game.Run(4);
        ASSERT_EQ(DataControl::PC().Galaxy(), galaxy);
    }
}

TEST(CutsceneTest, TheCurtainClosesSlowlyOverTheRepairedHeadquarters) {
    GameHarness game({.scene = "Peli"});
    game.Run(2);
    game.Call("IntroController.AloitaHQRepair");
    Watch(game);  // his last tap was 0.3 s ago at most
    game.Run(1.1);
    EXPECT_TRUE(DataControl::PC().IsCutsceneActive);
    game.Run(0.5);
    EXPECT_FALSE(DataControl::PC().IsCutsceneActive);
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
    while (!game.Find("Cutscene/Panel").Shown()) tap(1);
    for (const char* line : {"1", "whose job", "5", "6", "7"}) {
        EXPECT_EQ(Words(game), Localization::FromKey(std::string("intro cutscene ") + line));
        tap(1);
    }
    // He taps on, and sees him leave before anybody talks about it.
    const std::string redButton = Words(game);
    bool hasFlown = false;
    for (int taps = 0; taps < 100 && Words(game) == redButton; ++taps) {
        hasFlown = hasFlown || game.Find("Flight/Chief").Shown();
        tap(1);
    }
    EXPECT_TRUE(hasFlown);
    EXPECT_FALSE(game.Find("Room/Chief").Active());
    EXPECT_EQ(Words(game), Localization::FromKey("intro cutscene 8"));
    tap(3);
    Audio::TakeStarted();
    game.Run(1);
    EXPECT_FALSE(DataControl::PC().IsCutsceneActive) << "the game goes on";
    EXPECT_THAT(Audio::TakeStarted(), testing::Contains(testing::StartsWith("music-"))) << "with a new song";

    game.Call("IntroController.Aloita");
    game.Run(1);
    tap(4);
    game.Tap("Cutscene/Skip");
    game.Run(1);
    EXPECT_FALSE(DataControl::PC().IsCutsceneActive);
}
