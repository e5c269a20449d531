#include "online/TwoMinesWindow.h"

#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/texts/Localization.h"

DEFINE_COMPONENT(TwoMinesWindow)

void TwoMinesWindow::Init() {
    CustomWindow::Init();
    ShowHere();
    CallLater(&TwoMinesWindow::ShowHere, 1, 1);
}

void TwoMinesWindow::ApplySetup(const TwoMines& mines) {
    other->Show(mines.other);
    words->SetText(Localization::FromKey(mines.hasWaited ? "two mines again" : "two mines text"));
    onChosen = mines.onChosen;
}

void TwoMinesWindow::ShowHere() {
    here->Show(MineFacts::OfHere());
}

void TwoMinesWindow::Choose(bool isOther) {
    if (IsRemoved()) return;
    RemoveWindow();
    onChosen(isOther);
}
