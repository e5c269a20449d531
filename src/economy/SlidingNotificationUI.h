#pragma once

#include <string_view>

#include "foundation/Unbuilt.h"

struct OreData;

// A note that slides in from the side: a new ore was found, a new part of the game has opened.
class SlidingNotificationUI {
public:
    static void OnOreUnlocked(const OreData& /*ore*/) { UNBUILT; }
    static void NaytaYleisIlmoitus(std::string_view /*key*/) { UNBUILT; }
};
