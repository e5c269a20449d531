#pragma once

#include "engine/data/Asset.h"
#include "engine/data/Template.h"
#include "engine/render/Sprite.h"
#include "foundation/texts/LocalizedString.h"
#include "world/map/MapObjectUI.h"

// What something on the planet's map looks like: an industry in one of its generations, a reserve, the office.
struct KarttaObjAlias {
    Template<MapObjectUI> prefab;
    LocalizedString nimi;
    Asset<Sprite> yleiskuva;  // the same thing, as windows show it
    FIELDS(prefab, nimi, yleiskuva)
};
