#pragma once

#include "engine/objects/Component.h"
#include "engine/routines/Routine.h"

// Moves once by some way, and may spin meanwhile.
class Liiku : public Component {
public:
    void Kaynnista();

private:
    Routine<> Siirra();

    Vector2 liikkuminen;
    float kaantyminenZ = 0;  // degrees a second
    float kesto = 1;

    FIELDS(liikkuminen, kaantyminenZ, kesto)
    METHODS(Kaynnista)
    COMPONENT(Liiku, Component)
};
