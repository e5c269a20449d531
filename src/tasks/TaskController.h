#pragma once

#include <memory>
#include <string_view>
#include <vector>

#include "engine/numbers/BigDouble.h"
#include "foundation/SingletonDestroy.h"
#include "tasks/TaskTyyppi.h"

// Hears of everything that the player achieves, and passes it on to whoever waits for that: his current task, his
// quests and the race.
class TaskController : public SingletonDestroy<TaskController> {
public:
    // A step of the game's start-up.
    void Init(bool ekaPelikerta);
    void SaveData();

    // Reports what was done: so much more of it, or with `kokoSumma` how much that is by now in all. A task may ask for
    // one certain thing of its kind: reports name that by its ID or its number.
    void TaskPiste(TaskTyyppi tyyppi, const BigDouble& increment, bool kokoSumma = false,
                   std::string_view targetID = {}, int subtype = -1, bool addEventPointsToMain = false);
    void TaskPiste(TaskTyyppi tyyppi, const BigDouble& increment, bool kokoSumma, int subtype) {
        TaskPiste(tyyppi, increment, kokoSumma, {}, subtype);
    }

private:
    COMPONENT(TaskController, Component)
};
