#pragma once

#include "engine/data/Enum.h"
#include "engine/data/Fields.h"

// The spots of the street that the camera rests at, from left to right.
ENUM(SwipePoint, Mineshaft, Mining, ParkingLot, Office)

struct SwipePointData {
    SwipePoint point = SwipePoint::Mineshaft;
    float x = 0;         // where the camera's middle lies then
    bool isOpen = true;  // whether the player can swipe there

    FIELDS(point, x, isOpen)
};
