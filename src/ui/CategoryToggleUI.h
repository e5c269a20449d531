#pragma once

#include "engine/objects/Component.h"

// A row of tabs, of which code can choose one: for windows that are opened at a certain page.
class CategoryToggleUI : public Component {
public:
    // By its number, from 0; with any other number none is chosen. The tabs don't tell their listeners.
    void SelectCategory(int i);

private:
    METHODS(SelectCategory)
    COMPONENT(CategoryToggleUI, Component)
};
