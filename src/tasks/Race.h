#pragma once

#include "engine/numbers/BigDouble.h"
#include "foundation/Unbuilt.h"
#include "tasks/TaskTyyppi.h"

// A race against other players: who does most of one thing.
class Race {
public:
    TaskTyyppi Tyyppi() const {
        UNBUILT;
        return TaskTyyppi::mineOres;
    }
    bool IsFullyCompleted() const {
        UNBUILT;
        return true;
    }
    void SaveData() const { UNBUILT; }
    void AddScore(const BigDouble& /*increment*/, bool /*kokoSumma*/) { UNBUILT; }
};
