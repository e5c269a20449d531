#pragma once

#include <string>

#include "foundation/Unbuilt.h"

// Decides which offers the player gets, and when the free chests are ready.
class OfferControl {
public:
    static void Init() { UNBUILT; }
    static void TallennaTiedot() { UNBUILT; }
    static void StartStarterOffer() { UNBUILT; }
    // With its window, unless it runs, was bought or is over.
    static void AloitaOffer(const std::string& /*sku*/) { UNBUILT; }
    static bool IsOfferPurchased(const std::string& /*sku*/) {
        UNBUILT;
        return false;
    }
    // Those that come with a planet, or with a galaxy.
    static void CheckPlanetOffers(bool /*isNewPlanet*/) { UNBUILT; }
    static void CheckGalaxyOffers() { UNBUILT; }
    // The daily chest, and the free diamonds.
    static void SetFreeGiftsAvailable() { UNBUILT; }
    static void PassTime(double /*seconds*/, bool /*usedTimewarp*/) { UNBUILT; }
};
