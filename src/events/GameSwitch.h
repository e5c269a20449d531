#pragma once

#include <functional>

#include "engine/objects/Component.h"
#include "engine/objects/PerRun.h"

// The scene between the main game and its event. The one is over when the other begins: only here, where nobody plays,
// does PeliControl::IsEvent change.
class GameSwitch : public Component {
public:
    // Leaves the scene that is played. All of it must be saved.
    static void GoTo(bool event);
    // The same, and back to the main game; between the two, another save can take the place of the player's.
    static void GoThrough(std::function<void()> work);

    void OnStart() override;

private:
    static inline PerRun<bool> toEvent;
    static inline PerRun<std::function<void()>> work;
    COMPONENT(GameSwitch, Component)
};
