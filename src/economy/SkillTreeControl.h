#pragma once

#include "foundation/Unbuilt.h"

// The skills that are bought with power points.
class SkillTreeControl {
public:
    static void Init() { UNBUILT; }
    static void TallennaTiedot() { UNBUILT; }
};
