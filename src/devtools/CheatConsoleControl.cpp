#include "devtools/CheatConsoleControl.h"

#include "devtools/CheatConsole.h"
#include "devtools/console/CheatConsoleUI.h"
#include "engine/app/App.h"
#include "engine/data/Define.h"
#include "engine/files/Preferences.h"
#include "engine/objects/Time.h"

DEFINE_COMPONENT(CheatConsoleControl)

namespace {

constexpr const char* ENABLED_KEY = "CConsole";
constexpr int CLICKS_NEEDED = 4;
constexpr double SECONDS_BETWEEN_CLICKS = 1;

}  // namespace

bool CheatConsoleControl::CheatsEnabled() {
    return App::IsDev() || Preferences::GetInt(ENABLED_KEY) == 1;
}

void CheatConsoleControl::OnStart() {
    cheatConsoleButton->SetActive(CheatsEnabled());
}

void CheatConsoleControl::OnTapAreaTapped() {
    clickCount = Time::RealNow() - lastClickTime < SECONDS_BETWEEN_CLICKS ? clickCount + 1 : 1;
    lastClickTime = Time::RealNow();
    if (clickCount < CLICKS_NEEDED) return;
    clickCount = 0;
    if (CheatsEnabled()) OnCheatConsoleButtonPressed();
}

void CheatConsoleControl::OnCheatConsoleButtonPressed() {
    if (!CheatsEnabled()) return;
    if (!ui) {
        SpawnCheatConsole();
    } else {
        ui->Object().SetActive(!ui->Object().Active());
    }
}

void CheatConsoleControl::Hide() {
    if (ui) ui->Object().SetActive(false);
}

void CheatConsoleControl::SpawnCheatConsole() {
    ui = Template<CheatConsoleUI>("devtools/Console").Make(cheatConsoleTransform);
    Get<CheatConsole>()->Init(ui);
}
