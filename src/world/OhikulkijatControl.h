#pragma once

#include "foundation/Unbuilt.h"

// The people who pass by in the street.
class OhikulkijatControl {
public:
    static void Init() { UNBUILT; }
};
