#pragma once

#include "foundation/Unbuilt.h"

// Tells players what is new in a version.
class ChangeLogs {
public:
    static void CheckLatestChangeLog() { UNBUILT; }
};
