#pragma once

#include "engine/objects/Component.h"

class Toggle;

// Of all toggles below its object, only one is on: tabs, or a choice.
class ToggleGroup : public Component {
public:
    // The one that is on, or none.
    Ref<Toggle> Chosen() const;

private:
    friend class Toggle;

    // Switches the others off.
    void Choose(const Toggle& chosen);

    COMPONENT(ToggleGroup, Component)
};
