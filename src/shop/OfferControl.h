#pragma once

#include "foundation/Unbuilt.h"

// Decides which offers the player gets, and when the free chests are ready.
class OfferControl {
public:
    static void Init() { UNBUILT; }
    static void TallennaTiedot() { UNBUILT; }
    static void PassTime(double /*seconds*/, bool /*usedTimewarp*/) { UNBUILT; }
};
