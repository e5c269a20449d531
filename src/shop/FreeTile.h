#pragma once

#include "engine/objects/Component.h"

class Countdown;
class Image;
class PriceButton;
class Text;

// What the shop gives away. Only as long as it is free does it lie in the sun.
class FreeTile : public Component {
public:
    void SetInSun(bool inSun);

    Ref<PriceButton> nappi;
    Ref<Text> nimi;
    Ref<Countdown> info;  // below its name
    Ref<Image> kuva;

private:
    Ref<Image> tausta;
    Ref<GameObject> aurinko;
    FIELDS(nappi, nimi, info, kuva, tausta, aurinko)
    COMPONENT(FreeTile, Component)
};
