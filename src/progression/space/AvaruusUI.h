#pragma once

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "foundation/Localization.h"
#include "foundation/Unbuilt.h"

// Where the player leaves for the next planet: it offers that planet, and lets him name it.
class PlanetPreviewUI {
public:
    // The name that the next planet gets: "Planet 3" if the player has left it without one.
    static std::string GetPlanetNameInInputField() {
        UNBUILT;
        return fmt::format("{} {}", Localization::FromKey("planet"), DataControl::PC().GetNextPlanet());
    }
};

// The view of all planets and galaxies.
class AvaruusUI {
public:
    // Opens it at the planet that comes next; no if it can't be opened.
    static bool AvaaSeuraavaPlaneetta() {
        UNBUILT;
        return false;
    }
};
