#pragma once

#include "core/save/SaveDisk.h"
#include "engine/objects/Component.h"
#include "engine/objects/PerRun.h"

// The scene between two games: the main game and its event, or the player's save and another one. The one is over when
// the other begins: only here, where nobody plays, do PeliControl::IsEvent and the whole save change.
class GameSwitch : public Component {
public:
    // Saves the game that is played, and leaves it for the event, or for the main game.
    static void GoTo(bool event);
    // The same for another save, which takes the place of the player's, with its event. If the disk refuses, he plays
    // on with his own, and is told.
    static void GoToSave(SaveChanges save);

    void OnStart() override;

private:
    static void PutInPlace(const SaveChanges& save);

    static inline PerRun<bool> toEvent;
    static inline PerRun<SaveChanges> otherSave;  // empty if he goes on with his own
    COMPONENT(GameSwitch, Component)
};
