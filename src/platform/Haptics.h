#pragma once

#include "foundation/Unbuilt.h"

// Lets the phone tremble in the player's hand.
namespace Haptics {

inline void LightFeedback() {
    UNBUILT;
}
inline void MediumFeedback() {
    UNBUILT;
}
inline void HeavyFeedback() {
    UNBUILT;
}
// So many pulses, `delay` seconds apart.
inline void AloitaHapticLoop(int /*loopcount*/, float /*delay*/) {
    UNBUILT;
}

}  // namespace Haptics
