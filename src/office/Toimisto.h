#pragma once

#include "foundation/OnlyInScene.h"
#include "foundation/Unbuilt.h"

// The company's headquarters, beside the mine.
class Toimisto : public OnlyInScene<Toimisto> {
public:
    UNBUILT;
    Ref<GameObject> statsTauluUI;  // the board with the statistics
private:
    FIELDS(statsTauluUI)
    COMPONENT(Toimisto, Component)
};
