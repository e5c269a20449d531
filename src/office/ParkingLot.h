#pragma once

#include "core/InitPCComponent.h"
#include "foundation/Unbuilt.h"

// The car park before the office. Every spot has somebody's car or none; when a timed event is announced or on, what
// tells of it stands there instead.
class ParkingLot : public InitPCComponent {
public:
    void Init() override { UNBUILT; }
    // Chooses between cars and event, and fills it anew.
    void CheckEventObjects() { UNBUILT; }

    COMPONENT(ParkingLot, InitPCComponent)
};
