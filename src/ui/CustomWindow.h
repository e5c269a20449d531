#pragma once

#include "engine/objects/Component.h"

enum class WindowType : int;

// A window that is made from its template when it opens, and gone when it closes. It may lie over other windows; the
// state of what lies beneath comes back with its end.
//
// One that shows something of its own derives from this, and takes what it needs in a method
// ApplySetup(const SomeSetup&), which UIControl::OpenCustomWindowBySetup calls.
class CustomWindow : public Component {
public:
    virtual void Init();
    virtual void OnBackButtonPressed() { RemoveWindow(); }
    // However it closes: by the player, for another window, or for a boss.
    void RemoveWindow();
    // Whether it has closed, and is only still leaving the screen.
    bool IsRemoved() const { return removed; }
    // Whether it still offers something that is lost as soon as it closes: nobody is led away from it.
    virtual bool KeepsPlayer() const { return false; }

    // Whether another window had only covered it: then it stands there as it did, and doesn't open anew.
    bool WasCovered() const { return wasCovered; }

    // What was open before it.
    WindowType windowStateAtStart{};

protected:
    // Once, when it has closed. What the player was promised or still has to answer is settled here, and so never lost.
    virtual void OnRemoved() {}

    bool wasCovered = false;  // its setup says so

private:
    bool removed = false;

    METHODS(RemoveWindow, OnBackButtonPressed)
    COMPONENT(CustomWindow, Component)
};
