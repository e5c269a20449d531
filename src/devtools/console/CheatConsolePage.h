#pragma once

#include <functional>
#include <string>
#include <vector>

#include "devtools/console/CheatConsoleWidgets.h"
#include "engine/data/Enum.h"
#include "engine/data/Template.h"

// Where entries of the console are added, each below or behind the last: a page, or a grid on it. What is added stays
// until the scene ends.
class CheatConsoleEntries : public Component {
public:
    CheatConsoleButton& AddButton(const std::string& label, std::function<void()> command, Key hotkey = Key::none);
    CheatConsoleToggle& AddToggle(const std::string& label, bool defaultState,
                                  std::function<void(bool)> onStateChanged);
    CheatConsoleInputField& AddInputField(const std::string& placeholder,
                                          std::function<void(const std::string&)> onSubmit);

protected:
    template <class T>
    T& Make(const char* name) const {
        return *Template<T>("devtools/" + std::string(name)).Make(content);
    }

    Ref<GameObject> content;

private:
    FIELDS(content)
    COMPONENT(CheatConsoleEntries, Component)
};

// Entries side by side.
class CheatConsoleGrid : public CheatConsoleEntries {
    COMPONENT(CheatConsoleGrid, CheatConsoleEntries)
};

// One page of the console. It scrolls.
class CheatConsolePage : public CheatConsoleEntries {
public:
    void AddTitle(const std::string& title);
    CheatConsoleGrid& AddGrid();
    CheatConsoleDropdown& AddDropdown(const std::string& buttonLabel, std::vector<std::string> options,
                                      CheatConsoleDropdown::Action command,
                                      CheatConsoleDropdown::Action onValueChanged = {},
                                      const std::string& defaultOption = "");
    // One of an enum's values, by name.
    CheatConsoleDropdown& AddDropdown(const std::string& buttonLabel, const EnumNames& options,
                                      CheatConsoleDropdown::Action command,
                                      CheatConsoleDropdown::Action onValueChanged = {});
    CheatConsoleSlider& AddSlider(float defaultValue, std::function<void(float)> onValueChanged);
    // Something with a template of its own.
    template <class T>
    T& Add(const Template<T>& panel) const {
        return *panel.Make(content);
    }

private:
    COMPONENT(CheatConsolePage, CheatConsoleEntries)
};
