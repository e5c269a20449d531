#pragma once

#include "ui/SunnyTile.h"

class Countdown;
class PriceButton;

// What the shop gives away. Only as long as it is free does it lie in the sun.
class FreeTile : public SunnyTile {
public:
    Ref<PriceButton> nappi;
    Ref<Text> nimi;
    Ref<Countdown> info;  // below its name
    Ref<Image> kuva;

private:
    FIELDS(nappi, nimi, info, kuva)
    COMPONENT(FreeTile, SunnyTile)
};
