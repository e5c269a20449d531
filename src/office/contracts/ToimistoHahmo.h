#pragma once

#include "world/people/Character.h"

// Somebody who has seen that the office looks for people. He waits in the queue at its door until he is let in; first
// he is x-rayed there, from his hat to his boots, and whatever he has swallowed comes to light.
class ToimistoHahmo : public Character {
public:
    void AlustaRekryhahmona() { Init(); }
    // How far he has been x-rayed, from 0 to 1.
    void AsetaRontgen(float pr);
    void KaveleSisaan();
    // Nobody needs him any more: he leaves the street.
    void KavelePoisToimistolta();

protected:
    void SetRandomCustomizations() override;

private:
    // And is gone there.
    void LeaveTo(Vector2 place, float speed);

    Ref<GameObject> rontgenObj;  // the screen that passes over him
    Ref<SpriteRenderer> luutSr;  // what is seen in it
    FIELDS(rontgenObj, luutSr)
    COMPONENT(ToimistoHahmo, Character)
};
