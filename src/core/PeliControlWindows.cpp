// What the player sees in front of the world.

#include "core/PeliControl.h"
#include "core/WindowType.h"
#include "office/Toimisto.h"
#include "online/service/SignInSheet.h"
#include "progression/chests/ChestOpeningUI.h"
#include "ui/ModalWindow.h"
#include "ui/UIControl.h"
#include "ui/effects/EfektitUI.h"
#include "world/camera/CameraControl.h"

void PeliControl::ChangeWindowState(WindowType target) {
    previousWindowState = windowState;
    windowState = target;
    if (Ref<CameraControl> camera = CameraControl::Instance()) camera->OnIkkunatilaVaihdettu();
    if (Ref<UIControl> ui = UIControl::Instance()) ui->OnIkkunatilaVaihdettu();
}

bool PeliControl::IsLootboxUIActive() const {
    Ref<ChestOpeningUI> screen = ChestOpeningUI::Instance();
    return screen && screen->Object().Active();
}

bool PeliControl::IsCarMinigameActive() const {
    Ref<Toimisto> office = Toimisto::Instance();
    return office && office->AutoPeliPaalla();
}

bool PeliControl::IsCustomizationPreviewActive() const {
    Ref<Toimisto> office = Toimisto::Instance();
    return office && office->PreviewPaalla();
}

bool PeliControl::IsAnyWindowOrUIActive(WindowType butFor) const {
    Ref<ModalWindow> dialog = ModalWindow::Instance();
    Ref<SignInSheet> signIn = SignInSheet::Instance();
    Ref<UIControl> ui = UIControl::Instance();
    return (windowState != WindowType::nothing && windowState != butFor) || (dialog && dialog->IsOpen()) ||
           (signIn && signIn->IsOpen()) || (ui && ui->IsScreenBlocked()) || EfektitUI::IsTimewarpShown() ||
           IsLootboxUIActive() || IsCarMinigameActive() || IsCutsceneActive || IsCustomizationPreviewActive();
}
