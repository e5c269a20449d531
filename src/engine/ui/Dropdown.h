#pragma once

#include <string>

#include "engine/data/Template.h"
#include "engine/objects/Event.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"

// Shows one choice out of several; a tap unfolds the list of all.
class Dropdown : public Control, public ClickHandler {
public:
    Event<int> onChange;

    int Value() const { return value; }
    void SetValue(int index);
    void SetValueSilently(int index);
    const std::vector<std::string>& Options() const { return options; }
    // The first one is chosen.
    void SetOptions(std::vector<std::string> newOptions);

    void Open();
    void Close();
    bool IsOpen() const { return list && list->Active(); }

    void OnClick(const PointerEvent& pointer) override;
    void OnCreate() override;
    void OnDisable() override;

private:
    Routine<void> CloseWhenLeft();
    void PlaceList();
    void Choose(int index);
    void ShowValue();

    std::vector<std::string> options;
    int value = 0;
    Ref<Text> label;       // shows the choice
    Ref<GameObject> list;  // unfolds; it should have a canvas of its own, to lie over everything
    Ref<GameObject> rows;  // where in the list the choices go
    float longest = 400;   // units that the list may take; it scrolls if it needs more
    Template<Button> row{"ui/DropdownRow"};

    FIELDS(onChange, options, value, label, list, rows, longest, row)
    METHODS(SetValue)
    COMPONENT(Dropdown, Control)
};
