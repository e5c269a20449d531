#include "online/TwoMinesWindow.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/TimeDateHandler.h"
#include "engine/data/Define.h"
#include "foundation/texts/Localization.h"

DEFINE_COMPONENT(TwoMinesWindow)

void TwoMinesWindow::Init() {
    CustomWindow::Init();
    ShowHere();
    CallLater(&TwoMinesWindow::ShowHere, 1, 1);
}

void TwoMinesWindow::ApplySetup(const TwoMines& mines) {
    inCloud->Show(mines.inCloud);
    onChosen = mines.onChosen;
}

void TwoMinesWindow::ShowHere() {
    here->Show({.progress = DataControl::PC().DefaultGameProgress(),
                .secondsPlayed = TimeDateHandler::Instance()->TotalPlayTime(),
                .lastPlayed = Localization::FromKey("now"),
                .device = Localization::FromKey("this device")});
}

void TwoMinesWindow::Choose(bool isClouds) {
    if (IsRemoved()) return;
    RemoveWindow();
    onChosen(isClouds);
}
