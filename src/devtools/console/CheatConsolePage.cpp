#include "devtools/console/CheatConsolePage.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(CheatConsoleEntries)
DEFINE_COMPONENT(CheatConsoleGrid)
DEFINE_COMPONENT(CheatConsolePage)

CheatConsoleButton& CheatConsoleEntries::AddButton(const std::string& label, std::function<void()> command,
                                                   Key hotkey) {
    auto& button = Make<CheatConsoleButton>("Button");
    button.Init(label, std::move(command), hotkey);
    return button;
}

CheatConsoleToggle& CheatConsoleEntries::AddToggle(const std::string& label, bool defaultState,
                                                   std::function<void(bool)> onStateChanged) {
    auto& toggle = Make<CheatConsoleToggle>("Toggle");
    toggle.Init(label, defaultState, std::move(onStateChanged));
    return toggle;
}

CheatConsoleInputField& CheatConsoleEntries::AddInputField(const std::string& placeholder,
                                                           std::function<void(const std::string&)> onSubmit) {
    auto& field = Make<CheatConsoleInputField>("InputField");
    field.Init(placeholder, std::move(onSubmit));
    return field;
}

void CheatConsolePage::AddTitle(const std::string& title) {
    Make<CheatConsoleTitle>("Title").Init(title);
}

CheatConsoleGrid& CheatConsolePage::AddGrid() {
    return Make<CheatConsoleGrid>("Grid");
}

CheatConsoleDropdown& CheatConsolePage::AddDropdown(const std::string& buttonLabel, std::vector<std::string> options,
                                                    CheatConsoleDropdown::Action command,
                                                    CheatConsoleDropdown::Action onValueChanged,
                                                    const std::string& defaultOption) {
    auto& dropdown = Make<CheatConsoleDropdown>("Dropdown");
    dropdown.Init(buttonLabel, std::move(options), std::move(command), std::move(onValueChanged), defaultOption);
    return dropdown;
}

CheatConsoleDropdown& CheatConsolePage::AddDropdown(const std::string& buttonLabel, const EnumNames& options,
                                                    CheatConsoleDropdown::Action command,
                                                    CheatConsoleDropdown::Action onValueChanged) {
    std::vector<std::string> names;
    for (const auto& [name, value] : options.All()) names.push_back(name);
    return AddDropdown(buttonLabel, std::move(names), std::move(command), std::move(onValueChanged));
}

CheatConsoleSlider& CheatConsolePage::AddSlider(float defaultValue, std::function<void(float)> onValueChanged) {
    auto& slider = Make<CheatConsoleSlider>("Slider");
    slider.Init(defaultValue, std::move(onValueChanged));
    return slider;
}
