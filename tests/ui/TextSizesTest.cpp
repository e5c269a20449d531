#include <fmt/ranges.h>

#include <set>

#include "core/DataControl.h"
#include "core/WindowType.h"
#include "core/inventory/Inventory.h"
#include "events/EventData.h"
#include "foundation/texts/Language.h"
#include "foundation/texts/Localization.h"
#include "tests/ShrunkTexts.h"
#include "tests/events/EnterEvent.h"
#include "tests/ui/EveryWindow.h"

// Letters that shrink to fit are hard to read on a phone: such texts need more room, or fewer words.
class TextSizes : public testing::TestWithParam<Language> {};

TEST_P(TextSizes, NoTextIsMuchSmallerThanMeant) {
    GameHarness game{{.scene = "Peli", .width = 720, .height = 1280}};
    game.SetFrameRate(15);
    game.AwaitStreet();
    game.Call("Kaivos.SetMineLevel", {95});
    game.Run(1);
    Localization::SetCurrentLanguage(GetParam());
    game.Restart();
    game.AwaitStreet();
    DataControl::Inventory().AddFlames(400000, true);  // or the mine lacks more than any player's
    game.Run(1);
    UIControl::Instance()->AsetaKaikkiIkkunatAvatuksi();
    std::set<std::string> faults;
    auto look = [&](const std::string& window) {
        game.Run(0.6);
        for (const ShrunkText& text : FindShrunkTexts(true)) {
            // Made to fit on cards of any size.
            if (text.percent >= 80 || text.path.ends_with("CardReward/Caption")) continue;
            faults.insert(fmt::format("{}: {} % {} \"{}\"", window, text.percent, text.path, text.text));
        }
    };
    look("street");
    EveryWindow(game, look).ShowAll();
    for (const Asset<EventData>& data : DataControl::EventsData().events) {
        CheatConsole::SetEventActive(data->mainInfo.type);
        look("street, with its event on the notice board");
    }
    for (const Asset<EventData>& data : DataControl::EventsData().events) {
        const GameEvent event = data->mainInfo.type;
        const std::string name(EnumName(event));
        EnterEvent(game, event, "events/events");
        look(name);
        EveryWindow windows(game, [&](const std::string& window) { look(name + ": " + window); });
        for (const WindowType window : {WindowType::mineShop, WindowType::cards, WindowType::stats})
            windows.Show(window);
    }
    EXPECT_THAT(faults, testing::IsEmpty()) << fmt::format("{}", fmt::join(faults, "\n"));
}

namespace {
std::vector<Language> AllLanguages() {
    std::vector<Language> languages;
    for (const auto& [name, number] : NamesOf(Language{}).All()) {
        if (number >= 0) languages.push_back(static_cast<Language>(number));
    }
    return languages;
}
}  // namespace

INSTANTIATE_TEST_SUITE_P(InEachLanguage, TextSizes, testing::ValuesIn(AllLanguages()),
                         [](const auto& info) { return std::string(EnumName(info.param)); });
