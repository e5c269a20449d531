#pragma once

#include "foundation/Unbuilt.h"

// Looks at what the player may buy, in its place in the office.
class PreviewKamera {
public:
    static void LopetaPreview() { UNBUILT; }
};
