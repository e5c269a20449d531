#pragma once

#include "core/Rarity.h"
#include "engine/objects/Component.h"

class Image;
class Text;

// How many bux of one kind the player has. A tap sells him more.
class DecoUIObj : public Component {
public:
    void OnStart() override;

private:
    void Paivita();
    void OnObjPainettu();

    Ref<Image> paakuva;
    Ref<Text> maarateksti;
    Rarity buxRarity = Rarity::common;
    FIELDS(paakuva, maarateksti, buxRarity)
    METHODS(OnObjPainettu)
    COMPONENT(DecoUIObj, Component)
};
