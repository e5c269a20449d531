#include <chrono>
#include <thread>

#include "Bench.h"
#include "PlayedGame.h"
#include "core/DataControl.h"
#include "core/WindowType.h"
#include "core/inventory/Inventory.h"
#include "mine/Kaivos.h"
#include "progression/cards/CardsData.h"
#include "progression/change/PrestigeControl.h"
#include "progression/chests/ChestGenerator.h"
#include "ui/UIControl.h"

namespace {

// Milliseconds for which the player waits between the curtain's fall and the new street.
double TimePlanetChange(PlayedGame& game, int planet) {
    using std::chrono::steady_clock;
    game.AwaitStart();
    PrestigeControl::Instance()->OtaSuoraanPrestigePlaneetalle(planet);
    while (World::SceneName() == "Peli") game.Play(1);
    const auto start = steady_clock::now();
    for (auto frame = start; !PeliControl::CanPlay(); std::this_thread::sleep_until(frame)) {
        frame = steady_clock::now() + std::chrono::microseconds(16667);
        game.Play(1);
    }
    return std::chrono::duration<double, std::milli>(steady_clock::now() - start).count();
}

// The biggest there is, for somebody who has come far enough for all that may be in it.
double TimeLegendaryChest() {
    constexpr int times = 1000, level = 50;
    DataControl::Kaivos().SetMineLevel(level);
    return Bench::Median([] {
        return Bench::Seconds([] {
                   for (int i = 0; i < times; ++i) ChestGenerator::GenerateChestByType(ChestType::legendary);
               }) *
               1000 / times;
    });
}

// What a tap costs that brings out a reward: it is saved at once.
double TimeChestReward() {
    Inventory& inventory = DataControl::Inventory();
    inventory.PackRewardsInOrder(std::vector<RewardHolder>(100, {RewardType::elixir, 5}), ChestType::eventReward);
    return Bench::Median([&] {
        std::this_thread::sleep_for(std::chrono::milliseconds(250));
        return Bench::Seconds([&] { inventory.ClaimNextReward(inventory.Chests().back()); }) * 1000;
    });
}

// From the tap to the first picture of a window whose rows are made for it, in milliseconds.
double TimeOpening(PlayedGame& game, WindowType window) {
    game.Restart();
    game.AwaitStart();
    for (const Card& card : DataControl::CardsData().cards) DataControl::Inventory().AddCard(card.ID, 3);
    UIControl::Instance()->AsetaKaikkiIkkunatAvatuksi();
    const double seconds = Bench::Seconds([&] {
        UIControl::Instance()->AsetaIkkuna(window);
        game.Play(1);
    });
    if (DataControl::PC().windowState != window) throw std::runtime_error("the window stays closed");
    return seconds * 1000;
}

}  // namespace

BENCH(progression) {
    PlayedGame game;
    game.AwaitStart();
    Bench::Print("chest.generate", TimeLegendaryChest(), "ms");
    Bench::Print("chest.reward", TimeChestReward(), "ms");
    Bench::Print("cards.open", Bench::Median([&] { return TimeOpening(game, WindowType::cards); }), "ms");
    Bench::Print("pass.open", Bench::Median([&] { return TimeOpening(game, WindowType::vipPass); }), "ms");
    int planet = 1;
    Bench::Print("planet.change", Bench::Median([&] { return TimePlanetChange(game, ++planet); }), "ms");
}
