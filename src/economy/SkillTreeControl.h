#pragma once

#include "economy/SkillType.h"
#include "foundation/Unbuilt.h"

// The skills that are bought with power points.
class SkillTreeControl {
public:
    static void Init() { UNBUILT; }
    static void TallennaTiedot() { UNBUILT; }

    static int GetLevel(SkillType /*skillType*/) {
        UNBUILT;
        return 0;
    }
};
