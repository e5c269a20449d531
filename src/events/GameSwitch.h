#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/PerRun.h"

// The scene between the main game and its event. The one is over when the other begins: only here, where nobody plays,
// does PeliControl::IsEvent change.
class GameSwitch : public Component {
public:
    // Leaves the scene that is played. All of it must be saved.
    static void GoTo(bool event);

    void OnStart() override;

private:
    static inline PerRun<bool> toEvent;
    COMPONENT(GameSwitch, Component)
};
