#pragma once

#include <vector>

#include "core/Rarity.h"
#include "engine/data/Asset.h"
#include "engine/render/Sprite.h"
#include "foundation/LocalizedString.h"
#include "foundation/Unbuilt.h"

// How things of one rarity look.
struct RarityAlias {
    UNBUILT;  // what bux cost
    LocalizedString displayNimi;
    Color vari, vari2Teksti;                             // of the things, and of their texts
    Asset<Sprite> korttiTaka, korttiEtu;                 // back and frame of its cards
    Asset<Sprite> decotokenPaakuva, decotokenPikkukuva;  // its bux
    Asset<Sprite> decoKorttiTaka, decoKorttiEtu;         // the card they are shown on
    FIELDS(displayNimi, vari, vari2Teksti, korttiTaka, korttiEtu, decotokenPaakuva, decotokenPikkukuva, decoKorttiTaka,
           decoKorttiEtu)
};

// All of them, from common to legendary.
struct RarityAliakset {
    std::vector<RarityAlias> aliakset;
    FIELDS(aliakset)
};
