#pragma once

#include "engine/routines/Routine.h"
#include "ui/ModalWindowSetup.h"

// Starts as much of the game as its windows need, for the scene that shows them alone, and has the dialog ask in all
// its forms.
class WindowsStart : public Component {
public:
    void Ask(ModalWindowKind kind);

    void OnCreate() override;

private:
    METHODS(Ask)
    COMPONENT(WindowsStart, Component)
};
