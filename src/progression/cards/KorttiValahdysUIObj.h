#pragma once

#include "engine/objects/Component.h"
#include "progression/cards/CardType.h"

class Animaatio;
class CardSimpleUIObj;

// Lets a card flash up beside the ore when it has just done its work, for those who look at the mine.
class KorttiValahdysUIObj : public Component {
public:
    CardType toiminto = CardType::multiOreChance;

    void Valayta();

private:
    Ref<CardSimpleUIObj> korttikuva;
    Ref<Animaatio> anim;
    FIELDS(toiminto, korttikuva, anim)
    COMPONENT(KorttiValahdysUIObj, Component)
};
