#include <gmock/gmock.h>

#include "core/GameStats.h"
#include "core/inventory/Inventory.h"
#include "engine/ui/Text.h"
#include "office/StatsTauluDialogit.h"
#include "tests/GameHarness.h"

namespace {

TEST(NoticeBoard, TellsTheTemperatureAndNewsThatGoOnCounting) {
    GameHarness game{{.scene = "Peli"}};
    game.Run(2);
    const auto text = [&](const char* part) { return game.Find(part).Get<Text>()->GetText(); };
    EXPECT_THAT(text("News/Weather/Temperature"), testing::HasSubstr("°"));
    const std::string before = text("News/Line"), today = text("News/Date");
    EXPECT_THAT(before, testing::Not(testing::AnyOf("", testing::HasSubstr("$"))));

    // Until it is about how often the player has tapped.
    for (int i = 0; i < 400 && text("News/Line").find("Taps on the ore: 0") == std::string::npos; ++i) {
        game.Call("InfoScreenWorldUI.UpdateRandomInfoText");
        game.Run(0.6);
    }
    Inventory::Stats().oretaps = 42;
    game.Run(4);
    EXPECT_THAT(text("News/Line"), testing::HasSubstr("Taps on the ore: 42."));

    game.Pass(24);
    game.Run(0.1);
    EXPECT_NE(text("News/Date"), today) << "whoever comes back finds the new day";
}

}  // namespace
