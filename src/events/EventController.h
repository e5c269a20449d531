#pragma once

#include "foundation/Unbuilt.h"

// Runs the event in its own scene, until it is over.
class EventController {
public:
    static void Init() { UNBUILT; }
};
