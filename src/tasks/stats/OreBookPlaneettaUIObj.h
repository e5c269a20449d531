#pragma once

#include "engine/data/Asset.h"
#include "engine/objects/Component.h"

class Image;
class MapTileset;
class Text;

// A kind of planet in the ore book, and how often the player has come to one. Where he never was is only a shadow.
class OreBookPlaneettaUIObj : public Component {
public:
    void Init(Asset<MapTileset> newTileset);
    void Paivita();

private:
    int KerratVierailtu() const;
    void OnPlaneettaPainettu();

    Ref<Image> kuva;
    Ref<Text> nimi, kayntikerrat;
    FIELDS(kuva, nimi, kayntikerrat)

    Asset<MapTileset> tileset;
    METHODS(OnPlaneettaPainettu)
    COMPONENT(OreBookPlaneettaUIObj, Component)
};
