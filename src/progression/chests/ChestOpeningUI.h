#pragma once

#include "foundation/Unbuilt.h"

struct Chest;

// Shows a chest, and hands out what is in it, tap by tap.
class ChestOpeningUI {
public:
    static void StartOpeningChest(const Chest& /*chest*/) { UNBUILT; }
};
