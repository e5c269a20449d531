#include "tests/gallery/WindowsStart.h"

#include "core/GameSettings.h"
#include "engine/data/Define.h"
#include "foundation/Localization.h"
#include "ui/AlkuPanelUI.h"
#include "ui/ModalWindow.h"
#include "ui/MusicManager.h"
#include "ui/SwipePanelUI.h"
#include "ui/UIControl.h"
#include "ui/UsernameValidator.h"

DEFINE_COMPONENT(WindowsStart)

void WindowsStart::OnCreate() {
    GameSettings::Apply();
    MusicManager::Instance()->Init(true);
    UIControl::Instance()->Init();
    World::Find<SwipePanelUI>()->Init();
    AlkuPanelUI::Instance()->OnLatausValmis(false);
}

void WindowsStart::Ask(ModalWindowKind kind) {
    using Localization::FromKey;
    switch (kind) {
        case ModalWindowKind::Continue:
            ModalWindow::Show(FromKey("coins reward description"), FromKey("coins"), Sprite::Find("icons/coin"));
            break;
        case ModalWindowKind::Empty:
            ModalWindow::ShowEmpty();
            break;
        case ModalWindowKind::YesNo:
            ModalWindow::ShowYesNo(FromKey("unclaimed mineshaft rewards prompt"));
            break;
        case ModalWindowKind::Input:
            ModalWindow::Show({.kind = kind,
                               .text = FromKey("enter username text"),
                               .title = FromKey("username"),
                               .inputTitle = FromKey("friends"),
                               .inputValidator = UsernameValidator::Validate});
            break;
    }
}
