// The console's first page: what the player owns, and how far he has come.

#include <algorithm>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "devtools/CheatConsole.h"
#include "devtools/CustomRewardPanel.h"
#include "devtools/Typed.h"
#include "devtools/console/CheatConsolePage.h"
#include "devtools/console/CheatConsoleUI.h"
#include "economy/UpgradeControl.h"
#include "economy/shop/MineShopAdOffer.h"
#include "events/EventController.h"
#include "events/EventData.h"
#include "events/leaderboard/EventLeaderboards.h"
#include "foundation/texts/FormatExtensions.h"
#include "mine/data/MineData.h"
#include "mine/data/MineShopData.h"
#include "progression/cards/CardHelpers.h"
#include "progression/change/PrestigeControl.h"
#include "progression/chests/ChestsData.h"

namespace {

constexpr double MINUTE = 60, LONGEST_TO_PASS = 2 * 24 * 60 * MINUTE;
// Planet and galaxy. Nobody ever gets there, and the game still runs.
constexpr int FURTHEST = 1000;

Inventory& Belongings() {
    return DataControl::Inventory();
}

// So that he has `factor` times as much, and at least that many more.
BigDouble ToMultiply(const BigDouble& amount, const BigDouble& factor) {
    return BigDouble::Max(amount * (factor - 1), factor);
}

}  // namespace

void CheatConsole::AddInventoryPage() {
    CheatConsolePage& page = ui->AddPage("Inventory");
    page.AddTitle("Inventory");
    const auto passLabel = [this] { return "Pass: " + FormatTime(std::ceil(timeToPass)); };
    CheatConsoleButton& pass = page.AddButton(passLabel(), [this] { PassTime(timeToPass); });
    page.AddSlider(0, [this, &pass, passLabel](float share) {
        timeToPass = MINUTE + (LONGEST_TO_PASS - MINUTE) * share * share;
        pass.SetLabel(passLabel());
    });

    CheatConsoleGrid& grid = page.AddGrid();
    const auto reward = [&grid](const std::string& label, RewardType type, double amount) {
        grid.AddButton(label, [=] { AddReward(type, amount); });
    };
    const auto setNumber = [&grid](const std::string& label, void (*set)(int), int least = 0) {
        grid.AddInputField(label, [=](const std::string& text) { set(Typed::WholeNumber(text, least)); });
    };
    grid.AddButton("Reset <sprite=0>", ResetCoins);
    grid.AddButton("<sprite=0> *= 100", [] { MultiplyCoins(100); });
    grid.AddButton("<sprite=0>^2", AddCoinsTimesCoins);
    grid.AddInputField("Set <sprite=0>", SetCoins);

    grid.AddButton("Reset <sprite=1>", ResetDiamonds);
    reward("<sprite=1> += 100", RewardType::diamonds, 100);
    reward("<sprite=1> += 1M", RewardType::diamonds, 1e6);
    grid.AddInputField("Set <sprite=1>", SetDiamonds);

    grid.AddButton("Reset <sprite=4>", ResetGalaxyBrains);
    grid.AddButton("<sprite=4> *= 10", [] { MultiplyGalaxyBrains(10); });
    setNumber("Get base <sprite=4> of galaxy",
              [](int galaxy) { AddReward(RewardType::galaxyBrain, UpgradeControl::GetBaseBrainsOfGalaxy(galaxy)); });
    grid.AddInputField("Set <sprite=4>", SetGalaxyBrains);

    const std::string elixir = CardHelpers::ElixirSprite();
    grid.AddButton("Reset " + elixir, ResetElixir);
    grid.AddButton("Add iron chest " + elixir, [] {
        const ChestPlanetData& iron = DataControl::ChestsData().ironChestRewards();
        AddReward(RewardType::elixir, iron.GetRewardsByHighestPlanetReached().elixir.GetReward().maara);
    });
    grid.AddButton(elixir + " *= 10", [] { MultiplyElixir(10); });
    setNumber("Set " + elixir, [](int amount) { AddReward(RewardType::elixir, amount - Belongings().Elixir()); });

    if (PeliControl::IsEvent) {
        grid.AddButton("Reset <sprite=9>", ResetGold);
        reward("<sprite=9> += 100", RewardType::gold, 100);
        setNumber("Set <sprite=9> of rank", SetGoldToRank, 1);
        setNumber("Set <sprite=9>", SetGold);
        grid.AddButton("Reset <sprite=8>", ResetKeys);
        reward("Add <sprite=8>", RewardType::eventKey, 1);
        grid.AddButton("Reset pickaxes", ResetPickaxes);
        reward("Add pickaxe", RewardType::pickaxe, 1);
    }

    grid.AddButton("reset <sprite=2>", ResetEmployees);
    reward("<sprite=2> += 10k", RewardType::employee, 10'000);
    grid.AddButton("Add explosives", AddExplosives);
    grid.AddButton("Add buxes", AddAllBuxes);
    grid.AddButton("reset <sprite=3>", ResetPowerPoints);
    reward("<sprite=3> += 20", RewardType::powerPoint, 20);
    if (!PeliControl::IsEvent) setNumber("Set § level", SetFlamesForLevel, 1);

    page.Add(Template<CustomRewardPanel>("devtools/CustomReward"));
    if (PeliControl::IsEvent) return;  // it has one planet, without ice
    page.AddInputField("Go to planet", [](const std::string& text) {
        PrestigeControl::Instance()->OtaSuoraanPrestigePlaneetalle(Typed::WholeNumber(text, 1, FURTHEST));
    });
    page.AddInputField("Go to galaxy", [](const std::string& text) {
        PrestigeControl::Instance()->OtaSuoraanGalaxy(Typed::WholeNumber(text, 1, FURTHEST));
    });
}

void CheatConsole::PassTime(double seconds) {
    EventController::CheatConsolePassTime(seconds);
    const DateTime nextOffer = MineShopAdOffer::NextAdUpgradeAvailableDate();
    if (nextOffer != DateTime()) MineShopAdOffer::SetNextAdUpgradeAvailableDate(nextOffer - seconds);
    DataControl::PC().PassTime(seconds, false, false);
}

// -- coins, diamonds, brains, elixir: the balance goes first, and the 0 after it is for the eye --

void CheatConsole::ResetCoins() {
    Belongings().ConsumeCoins(Belongings().Coins());
    AddReward(RewardType::coins, 0);
}

void CheatConsole::MultiplyCoins(double factor) {
    AddReward(RewardType::coins, ToMultiply(Belongings().Coins(), factor));
}

void CheatConsole::AddCoinsTimesCoins() {
    AddReward(RewardType::coins, BigDouble::Max(Belongings().Coins() * (Belongings().Coins() - 1), 2));
}

void CheatConsole::SetCoins(const std::string& amount) {
    const BigDouble wanted = Typed::Amount(amount);
    // Of a million less a billion billions, nothing would be left of the million.
    if (wanted < Belongings().Coins()) Belongings().ConsumeCoins(Belongings().Coins());
    AddReward(RewardType::coins, wanted - Belongings().Coins());
}

void CheatConsole::ResetDiamonds() {
    Belongings().ConsumeDiamonds(Belongings().Diamonds());
    AddReward(RewardType::diamonds, 0);
}

void CheatConsole::SetDiamonds(const std::string& amount) {
    const int wanted = Typed::WholeNumber(amount);
    // A reward never takes diamonds away.
    Belongings().ConsumeDiamonds(Belongings().Diamonds() - wanted);
    AddReward(RewardType::diamonds, wanted - Belongings().Diamonds());
}

void CheatConsole::ResetGalaxyBrains() {
    Belongings().ConsumeGalaxyBrains(Belongings().GalaxyBrains());
    AddReward(RewardType::galaxyBrain, 0);
}

void CheatConsole::MultiplyGalaxyBrains(double factor) {
    AddReward(RewardType::galaxyBrain, ToMultiply(Belongings().GalaxyBrains(), factor));
}

void CheatConsole::SetGalaxyBrains(const std::string& amount) {
    const BigDouble wanted = Typed::Amount(amount);
    if (wanted < Belongings().GalaxyBrains()) Belongings().ConsumeGalaxyBrains(Belongings().GalaxyBrains());
    AddReward(RewardType::galaxyBrain, wanted - Belongings().GalaxyBrains());
}

void CheatConsole::ResetElixir() {
    Belongings().AddElixir(-Belongings().Elixir());
    AddReward(RewardType::elixir, 0);
}

void CheatConsole::MultiplyElixir(double factor) {
    AddReward(RewardType::elixir, ToMultiply(Belongings().Elixir(), factor));
}

// -- an event's own --

void CheatConsole::ResetGold() {
    Belongings().AddGold(-Belongings().Gold());
    AddReward(RewardType::gold, 0);
}

void CheatConsole::SetGold(int amount) {
    AddReward(RewardType::gold, amount - Belongings().Gold());
}

void CheatConsole::SetGoldToRank(int rank) {
    std::vector<EventLeaderboardRank> ranks = DataControl::ActiveEventData().leaderboards->ranks;
    std::ranges::sort(ranks, {}, &EventLeaderboardRank::rank);
    const auto found = std::ranges::find_if(ranks, [&](const auto& one) { return one.rank >= rank; });
    const EventLeaderboardRank& meant = found == ranks.end() ? ranks.back() : *found;
    SetGold(meant.GetRelativeGold(EventController::GoldProgressPercentage()));
}

void CheatConsole::ResetKeys() {
    Belongings().AddEventKey(-Belongings().EventKeys());
    AddReward(RewardType::eventKey, 0);
}

void CheatConsole::ResetPickaxes() {
    Belongings().AddPickaxe(-Belongings().CommonPickaxes(), PickaxeType::common);
    AddReward(RewardType::pickaxe, 0);
}

// -- all else --

void CheatConsole::ResetEmployees() {
    Belongings().AddEmployees(-Belongings().Employees());
    AddReward(RewardType::employee, 0);
}

void CheatConsole::AddExplosives() {
    const int kinds = static_cast<int>(DataControl::MineShopData().kaivosBoostit.size());
    for (int kind = 0; kind < kinds; ++kind) Belongings().AddBoost(kind, 10);
}

void CheatConsole::AddAllBuxes() {
    Belongings().AddDecotokens(2000, Rarity::common);
    Belongings().AddDecotokens(100, Rarity::rare);
    Belongings().AddDecotokens(10, Rarity::legendary);
}

void CheatConsole::ResetPowerPoints() {
    Belongings().AddPowerPoints(-Belongings().PowerPoints());
    AddReward(RewardType::powerPoint, 0);
}

void CheatConsole::SetFlamesForLevel(int level) {
    Belongings().ResetFlames();
    AddReward(RewardType::liekkipoints, DataControl::MineData().FreezingData()->FlamesNeeded(level) + 1);
}
