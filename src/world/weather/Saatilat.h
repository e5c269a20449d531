#pragma once

#include "engine/data/Asset.h"
#include "engine/data/Enum.h"
#include "engine/render/Sprite.h"

// The weather.
ENUM(Saatilat, sunny, partlyCloudy, rainy, lightning = 10, snowy = 20)

// How the office's screen shows it.
struct Saatila {
    Saatilat tila = Saatilat::sunny;
    Asset<Sprite> saakuva;

    FIELDS(tila, saakuva)
};
