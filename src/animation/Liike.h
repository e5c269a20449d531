#pragma once

#include <vector>

#include "engine/objects/Component.h"
#include "engine/routines/Routine.h"

// Patrols for ever from one place to the next, as a guard does.
class Liike : public Component {
public:
    // Another patrol, beside the one that begins by itself: both drive the object.
    void Kaynnista();
    void OnStart() override { Kaynnista(); }

private:
    Routine<> Kulje();
    Routine<> KuljeKohtaan(float x);

    float nopeus = 1;                   // units a second
    std::vector<float> pisteet{-5, 5};  // where it turns, as its parent sees it

    FIELDS(nopeus, pisteet)
    METHODS(Kaynnista)
    COMPONENT(Liike, Component)
};
