#include "ui/Patience.h"

#include "foundation/texts/Localization.h"

Patience::Patience(std::string text) : dialog(ModalWindow::Instance()) {
    if (text.empty()) text = Localization::FromKey("please wait...");
    request = ModalWindow::Show({.kind = ModalWindowKind::Empty, .text = std::move(text)});
}

Patience::~Patience() {
    if (dialog) ModalWindow::Withdraw(request);
}
