#pragma once

#include "engine/data/Asset.h"
#include "engine/data/Enum.h"
#include "engine/data/Fields.h"
#include "engine/render/Sprite.h"
#include "foundation/texts/LocalizedString.h"

// What a boost from the street multiplies: all coins, or every miner's blow.
ENUM(BoostTyyppi, profit, minerDmg)

// A boost as the boost guy offers it.
struct BoostTyyppiData {
    BoostTyyppi tyyppi = BoostTyyppi::profit;
    LocalizedString rewardteksti;
    Asset<Sprite> kuva;
    float etukerroin = 1;
    float kesto = 0;  // in seconds
    FIELDS(tyyppi, rewardteksti, kuva, etukerroin, kesto)
};
