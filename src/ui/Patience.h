#pragma once

#include <string>

#include "ui/ModalWindow.h"

// Asks the player for a moment's patience, by a dialog without buttons that stays for as long as this exists:
//
//     const Patience patience;
//     co_await answer;
class Patience {
public:
    // With a text of its own, or the usual one.
    explicit Patience(std::string text = "");
    ~Patience();
    Patience(const Patience&) = delete;
    Patience& operator=(const Patience&) = delete;

private:
    Ref<ModalWindow> dialog;  // none once its scene has ended
    ModalWindow::Request request;
};
