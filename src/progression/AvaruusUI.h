#pragma once

#include "foundation/Unbuilt.h"

// The view of all planets and galaxies.
class AvaruusUI {
public:
    // Opens it at the planet that comes next; no if it can't be opened.
    static bool AvaaSeuraavaPlaneetta() {
        UNBUILT;
        return false;
    }
};
