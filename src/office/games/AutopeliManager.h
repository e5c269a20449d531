#pragma once

#include "engine/data/Template.h"
#include "foundation/OnlyInScene.h"

struct ToimistoTuoteData;

// One game with the company car: down the slope, over the ramp and out over the sea, as far as it flies. The office
// makes a new one for every game; it hands the office its reward, and is gone, when the player has seen it.
class AutopeliManager : public OnlyInScene<AutopeliManager> {
public:
    // Called right after it was made: the car that the player has chosen, and what it can do.
    void SetupOikeanpelinjutut(const Template<GameObject>& auton, const ToimistoTuoteData& autoData);

private:
    COMPONENT(AutopeliManager, Component)
};
