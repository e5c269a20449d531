#pragma once

#include "engine/routines/Routine.h"
#include "foundation/objects/OnlyInScene.h"

class CheatConsoleUI;

// Who may use the developers' console, and the way to it: with --dev it is there, and to anybody else only the makers'
// server opens it. Four quick taps at the upper right end of the screen ask for that.
class CheatConsoleControl : public OnlyInScene<CheatConsoleControl> {
public:
    // Whether this device belongs to a developer. Everything that only they may do asks this.
    static bool CheatsEnabled();

    void OnStart() override;
    void OnUpdate() override;

    // Shows the console, or hides it again.
    void OnCheatConsoleButtonPressed();
    void Hide();
    void ShowFrameRate(bool show);

private:
    bool IsInTapArea(Vector2 pixels) const;
    void OnTapAreaTapped();
    void CreateLogViewer();
    Routine<> EnableCheatConsoleIfAuthorized();
    void OnCheatConsoleActivatedFromServer();
    Routine<> RegisterDeviceID();

    Routine<> SpawnWithDelay();
    void SpawnCheatConsole();
    void Show();

    Ref<GameObject> tapArea, cheatConsoleTransform, cheatConsoleButton;
    FIELDS(tapArea, cheatConsoleTransform, cheatConsoleButton)

    Ref<CheatConsoleUI> ui;  // made a moment after the start, or when first needed
    Ref<GameObject> displayFps;
    int clickCount = 0;
    double lastClickTime = 0;
    METHODS(OnCheatConsoleButtonPressed)
    COMPONENT(CheatConsoleControl, Component)
};
