#pragma once

#include "world/people/Character.h"

// Somebody who has seen that the office looks for people. He waits in the queue at its door until he is x-rayed and let
// in.
class ToimistoHahmo : public Character {
public:
    void AlustaRekryhahmona();
    // How far he has been x-rayed, from 0 to 1.
    void AsetaRontgen(float pr);
    // He wasn't needed.
    void KavelePoisToimistolta();

private:
    COMPONENT(ToimistoHahmo, Character)
};
