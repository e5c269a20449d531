#include "office/games/AutopeliBoostButton.h"

#include "engine/data/Define.h"
#include "engine/objects/Time.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "sound/MusicManager.h"

DEFINE_COMPONENT(AutopeliBoostButton)

namespace {
constexpr const char* HORN = "AutopeliTorvi";
}

void AutopeliBoostButton::Init() {
    filledImg->SetFill(1);
    ToggleOff();
}

void AutopeliBoostButton::ToggleOn() {
    button->SetInteractable(true);
    Object().SetActive(true);
}

void AutopeliBoostButton::ToggleOff() {
    Vaikene();
    button->SetInteractable(false);
    Object().SetActive(false);
}

void AutopeliBoostButton::OnPress(const PointerEvent&) {
    if (!button->Interactable() || boostUsed >= maxBoostAmount) return;
    toottaa = true;
    MusicManager::Instance()->PlaySoundLoop(HORN);
}

void AutopeliBoostButton::OnRelease(const PointerEvent&) {
    Vaikene();
}

void AutopeliBoostButton::OnUpdate() {
    if (!toottaa) return;
    boostUsed += Time::Delta();
    filledImg->SetFill(1 - boostUsed / maxBoostAmount);
    if (boostUsed >= maxBoostAmount) Vaikene();
}

void AutopeliBoostButton::Vaikene() {
    if (std::exchange(toottaa, false)) MusicManager::Instance()->StopSound(HORN);
}
