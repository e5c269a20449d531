#pragma once

#include <exception>

#include "ui/ModalWindow.h"

// Does something for a developer. False, and he reads why, if that throws.
template <class Work>
bool Try(Work work) {
    try {
        work();
        return true;
    } catch (const std::exception& error) {
        ModalWindow::Show(error.what());
        return false;
    }
}
