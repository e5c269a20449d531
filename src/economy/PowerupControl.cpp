#include "economy/PowerupControl.h"

#include "engine/data/Define.h"
#include "foundation/Unbuilt.h"

DEFINE_COMPONENT(PowerupControl)

float PowerupControl::HaeRushHourPitch() const {
    UNBUILT;
    return 1;
}
