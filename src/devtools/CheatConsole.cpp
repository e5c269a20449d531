#include "devtools/CheatConsole.h"

#include "devtools/console/CheatConsolePage.h"
#include "devtools/console/CheatConsoleUI.h"
#include "engine/data/Define.h"
#include "ui/CoinSplash.h"

DEFINE_COMPONENT(CheatConsole)

void CheatConsole::Init(Ref<CheatConsoleUI> ui) {
    StartRoutine(AddPages(ui));
}

Routine<> CheatConsole::AddPages(Ref<CheatConsoleUI> ui) {
    co_await NextFrame();
    CheatConsolePage& inventory = ui->AddPage("Inventory");
    inventory.AddTitle("Inventory");
    CheatConsoleGrid& grid = inventory.AddGrid();
    grid.AddButton("<sprite=1> += 100", [] { AddReward(RewardType::diamonds, 100); });
    grid.AddInputField("Set", [](const std::string&) {});
    inventory.AddSlider(0, [](float) {});
    inventory.AddDropdown("Go", {"a", "b"}, [](const std::string& a) { (void)a; });
    ui->AddPage("Debug").AddTitle("Debug");
}

void CheatConsole::AddReward(const RewardHolder& reward) {
    CoinSplash::StartGeneric(reward, 0, 0);
}
