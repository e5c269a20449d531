#pragma once

#include "engine/objects/Component.h"
#include "engine/routines/Routine.h"

// Lets the device tremble in the player's hand, if he wants that (GameSettings).
class Haptics : public Component {
public:
    static void LightFeedback();
    static void MediumFeedback();
    static void HeavyFeedback();
    // So many pulses, `delay` seconds apart. They end with the scene, and with the player's wish.
    static void AloitaHapticLoop(int loopcount, float delay);

private:
    Routine<> HapticWithLoop(int loopcount, float delay);
    COMPONENT(Haptics, Component)
};
