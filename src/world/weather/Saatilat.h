#pragma once

#include "engine/data/Asset.h"
#include "engine/data/Enum.h"
#include "engine/render/Sprite.h"

// The weather.
ENUM(Saatilat, sunny, partlyCloudy, rainy, lightning = 10, snowy = 20)

// How the office's screen shows it, and whether it is drawn; what isn't comes by its own rules.
struct Saatila {
    Saatilat tila = Saatilat::sunny;
    Asset<Sprite> saakuva;
    float todennakoisyys = 0;  // above 0: all that are drawn are equally likely

    FIELDS(tila, saakuva, todennakoisyys)
};
