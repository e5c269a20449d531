#pragma once

#include <string>

#include "core/InitPCComponent.h"
#include "engine/data/Template.h"
#include "ui/CustomWindow.h"

class V4ChangeLogWindow;

// What is new since a version, and the window that tells it.
struct ChangeLogData {
    std::string version;
    Template<V4ChangeLogWindow> customWindow;
    FIELDS(version, customWindow)

    bool IsShown() const;
    void SetShown() const;
};

// Tells players who come back to a changed game what is new: once for each version, and again whenever they ask in the
// settings. Who has only just begun has nothing to compare it with.
class ChangeLogs {
public:
    static bool CanShowChangeLog();
    // A step of the game's start-up.
    static void CheckLatestChangeLog();
    // As soon as nothing else is open but the settings.
    static void ShowChangeLog();
};

// The settings' button for it.
class ChangeLogButton : public InitPCComponent {
public:
    void Init() override { Object().SetActive(ChangeLogs::CanShowChangeLog()); }
    void ShowChangeLog() { ChangeLogs::ShowChangeLog(); }

private:
    METHODS(ShowChangeLog)
    COMPONENT(ChangeLogButton, InitPCComponent)
};

// What is new since update 4, which turned the whole mine over. Who had come some way before it gets a chest for that,
// once: the save says that it is owed until he takes it.
class V4ChangeLogWindow : public CustomWindow {
public:
    static constexpr const char* GIVE_CHEST_KEY = "GiveV4Chest";

    void ApplySetup(const ChangeLogData& log) { log.SetShown(); }
    void OnContinueClick();
    // He is to see it first.
    void OnBackButtonPressed() override {}

private:
    METHODS(OnContinueClick)
    COMPONENT(V4ChangeLogWindow, CustomWindow)
};
