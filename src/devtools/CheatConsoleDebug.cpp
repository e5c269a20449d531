// The console's page for everything that isn't a number to set.

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/SaveS.h"
#include "core/SharedSaveData.h"
#include "core/TimeDateHandler.h"
#include "core/inventory/Inventory.h"
#include "devtools/CheatConsole.h"
#include "devtools/CheatConsoleControl.h"
#include "devtools/console/CheatConsolePage.h"
#include "devtools/console/CheatConsoleUI.h"
#include "devtools/console/HotkeyManager.h"
#include "economy/UpgradeControl.h"
#include "engine/files/Files.h"
#include "engine/files/Preferences.h"
#include "events/EventController.h"
#include "events/EventsData.h"
#include "foundation/NetworkTime.h"
#include "foundation/ToText.h"
#include "shop/analytics/Analytics.h"
#include "shop/offers/EndlessOffersControl.h"
#include "shop/offers/OfferControl.h"
#include "tasks/tutorial/TutorialControl.h"
#include "ui/ModalWindow.h"

namespace {

constexpr const char *SELECTED_EVENT = "SelectedEvent", *CHEAT_TAP = "UseCheatTap";

}  // namespace

void CheatConsole::AddDebugPage() {
    CheatConsolePage& page = ui->AddPage("Debug");
    page.AddTitle("Debug");
}

GameEvent CheatConsole::SelectedEvent() {
    return static_cast<GameEvent>(Preferences::GetInt(SELECTED_EVENT, 1));
}

void CheatConsole::DebugAdState() {}

void CheatConsole::OnABTestSelected(const std::string&) {}

Routine<> CheatConsole::AskAndLoadEvent(bool, GameEvent) {
    co_return;
}

Routine<> CheatConsole::LeaveAndDeleteEventFiles() {
    co_return;
}
