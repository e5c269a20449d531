#pragma once

#include <string>
#include <vector>

#include "core/Rarity.h"
#include "engine/data/Asset.h"
#include "engine/render/Sprite.h"
#include "foundation/LocalizedString.h"

// One of a miner's looks. Whoever owns it gets more out of that miner, whether he wears it or not.
struct AutominerSkin {
    std::string ID;  // by which saves know it
    LocalizedString nimi;
    Asset<Sprite> kauppaKuva;
    float kuvaScaleOffset = 0;           // for the shop's picture
    std::vector<Asset<Sprite>> sprites;  // a swing of the pickaxe
    Rarity rarity = Rarity::common;
    double hinta = 0;
    float damagelisa = 0;  // 0.1 for a tenth more damage
    FIELDS(ID, nimi, kauppaKuva, kuvaScaleOffset, sprites, rarity, hinta, damagelisa)

    bool operator==(const AutominerSkin&) const = default;
};
