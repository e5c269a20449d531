#pragma once

#include "engine/objects/Component.h"

// Lets a counter be seen while it counts: where a window's shade lies over it, it comes out before that.
class CounterLight : public Component {
public:
    void Shine(float seconds);

private:
    void GoBack();

    Ref<GameObject> front;  // lies before all windows, and has the size of what the counter lies in
    Ref<GameObject> plate;  // keeps a window's title from showing through
    FIELDS(front, plate)

    Ref<GameObject> home;
    COMPONENT(CounterLight, Component)
};
