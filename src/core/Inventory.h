#pragma once

#include <string>

#include "engine/numbers/BigDouble.h"
#include "engine/objects/Event.h"

// What the player owns. Every change is announced, also one of nothing, so that what shows it writes it anew.
class Inventory {
public:
    // Two steps of the game's start-up.
    void Init(bool ekaPelikerta);
    void LateInit();
    void TallennaTiedot();

    void AddCoins(const BigDouble& lisays);
    void AddGalaxyBrains(const BigDouble& lisays);
    void AddFlames(const BigDouble& flames, bool extraFlames);
    void RefreshFreezingState();
    BigDouble Liekkipoints() const;
    // The last level of the mine that they keep from freezing.
    int MaxUnfrozenLevel() const;

    bool OmistetaanSkin(const std::string& ID) const;

    // How hot the planet is by the flames; it ends at PrestigeAlias::PrestigeLampotila.
    Event<> OnLampotilaMuuttunut;
    float NykyinenLampotila() const;
    // The same from 0, where it is without flames, to 1.
    float NykyinenLampotilaPr() const;
};
