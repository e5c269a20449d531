#pragma once

#include <functional>
#include <set>
#include <string>
#include <vector>

#include "engine/input/Input.h"
#include "foundation/objects/OnlyInScene.h"

// Keys that do something for developers, alone or several held together. They work for nobody else, and not while
// somebody writes into a field or is asked something.
class HotkeyManager : public OnlyInScene<HotkeyManager> {
public:
    using Keys = std::set<Key>;

    // What has keys already keeps them, with an error.
    void Register(Keys keys, std::function<void()> action, std::string description);
    void Unregister(const Keys& keys);
    // Lists them all in the log.
    void PrintHotkeys() const;

    // The same questions as to the keyboard, for whoever has a key of his own.
    static bool GetKeyDown(Key key) { return Input::IsPressed(key) && IsOpen(); }
    static bool GetKeyUp(Key key) { return Input::IsReleased(key) && IsOpen(); }
    static bool GetKey(Key key) { return Input::IsHeld(key) && IsOpen(); }

    void OnUpdate() override;

private:
    struct Hotkey {
        Keys keys;
        std::function<void()> action;
        std::string description;
    };
    static bool IsOpen();
    static std::string NameOf(const Keys& keys);

    std::vector<Hotkey> hotkeys;  // those with more keys first: F with Shift isn't F
    COMPONENT(HotkeyManager, Component)
};
