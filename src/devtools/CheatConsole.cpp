#include "devtools/CheatConsole.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "devtools/checkpoints/CheatConsoleCheckpoints.h"
#include "devtools/console/CheatConsoleUI.h"
#include "devtools/console/HotkeyManager.h"
#include "engine/data/Define.h"
#include "engine/objects/Time.h"
#include "events/GameEvent.h"
#include "ui/rewards/CoinSplash.h"

DEFINE_COMPONENT(CheatConsole)

namespace {

constexpr float FAST = 10, FASTER = 50;

}  // namespace

void CheatConsole::Init(Ref<CheatConsoleUI> newUI) {
    ui = newUI;
    RegisterHotkeys();
    StartRoutine(AddPages());
}

// One after the other: all at once would be felt.
Routine<> CheatConsole::AddPages() {
    for (auto add : {&CheatConsole::AddInventoryPage, &CheatConsole::AddCheckpointsPage, &CheatConsole::AddDebugPage,
                     &CheatConsole::AddGeneralPage, &CheatConsole::AddSpawnPage}) {
        co_await RealSeconds(0.05);
        (this->*add)();
    }
}

void CheatConsole::AddCheckpointsPage() {
    Get<CheatConsoleCheckpoints>()->AddPage(*ui);
}

void CheatConsole::SaveAndReload() {
    DataControl::PC().SaveNow();
    World::LoadScene("Peli");
}

void CheatConsole::RegisterHotkeys() {
    HotkeyManager& keys = *HotkeyManager::Instance();
    keys.Register({Key::F6}, SaveAndReload, "Reload scene");
    keys.Register(
        {Key::E}, [this] { ForceLoadEvent(!PeliControl::IsEvent, SelectedEvent()); }, "Load selected event");
    keys.Register(
        {Key::F, Key::Shift}, [] { ForceAddLevels(2); }, "Force add levels (speed 1)");
    keys.Register(
        {Key::F, Key::Control}, [] { ForceAddLevels(50); }, "Force add levels (speed 2)");
    keys.Register(
        {Key::F, Key::Shift, Key::Control}, [] { ForceAddLevels(2500); }, "Force add levels (speed 3)");
    // Nobody should lose weeks of play to a slip of the finger.
    const auto inConsole = [this](void (*action)()) {
        return [this, action] {
            if (ui->Object().Active()) action();
        };
    };
    keys.Register({Key::R}, inConsole(ResetLevels), "Reset mine level (only in the open console)");
    keys.Register({Key::F12}, inConsole(ResetAutominers), "Reset miners (only in the open console)");
}

// While Shift is held the game runs faster, and with Control faster still.
void CheatConsole::OnUpdate() {
    if (!usualSpeed && HotkeyManager::GetKeyDown(Key::Shift)) usualSpeed = Time::Scale();
    if (!usualSpeed) return;
    if (Input::IsHeld(Key::Shift)) {
        Time::SetScale(Input::IsHeld(Key::Control) ? FASTER : FAST);
    } else {
        Time::SetScale(*std::exchange(usualSpeed, {}));
    }
}

void CheatConsole::OnDisable() {
    if (usualSpeed) Time::SetScale(*std::exchange(usualSpeed, {}));
}

// Less than nothing, or more than can be counted, would be a damaged save for the next start.
void CheatConsole::AddReward(RewardHolder reward) {
    BigDouble& amount = reward.maara;
    if (amount < 0) {
        if (reward.tyyppi == RewardType::nMinutesOfProfit) throw std::runtime_error("Profit can't be taken back");
        amount =
            BigDouble::Max(amount, 0 - DataControl::Inventory().HaeInventoryMaara(reward.tyyppi, reward.alatyyppi));
    }
    if (reward.tyyppi == RewardType::employee || reward.tyyppi == RewardType::nMinutesOfAutobuy) {
        amount = BigDouble::Min(amount, 1e15);
    }
    CoinSplash::StartGeneric(reward, 0, 0);
}
