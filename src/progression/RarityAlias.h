#pragma once

#include "engine/data/Asset.h"
#include "engine/render/Sprite.h"
#include "foundation/Unbuilt.h"

// How things of one rarity look.
struct RarityAlias {
    UNBUILT;
    Asset<Sprite> decotokenPaakuva;  // its bux
};
