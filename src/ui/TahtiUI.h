#pragma once

#include <vector>

#include "engine/data/Template.h"
#include "engine/objects/Component.h"

class Animaatio;
class Image;

// One star of a row, filled from nothing to whole.
class TahtiSisusUIObj : public Component {
public:
    Ref<Image> sisusImg;
    std::vector<Ref<Animaatio>> claimAnimaatiot;  // when the player has just got it

private:
    FIELDS(sisusImg, claimAnimaatiot)
    COMPONENT(TahtiSisusUIObj, Component)
};

// A row of stars that shows a mark: 2.5 of 4 fills two stars and half of the third.
class TahtiUI : public Component {
public:
    // With `ignoretuplaInit`, a row that has stars already keeps them.
    void InitTahdilla(int tahdetCount, float tahtiarvo, bool ignoretuplaInit = false);
    void PaivitaTahtimaara(float tahtiarvo);
    void TyhjennaTahdet();
    // Shows that this one, counted from 0, is new.
    void KaynnistaAnimaatiot(int star);

private:
    Template<TahtiSisusUIObj> tahtiObj;
    Ref<GameObject> tahtiParentTr;
    FIELDS(tahtiObj, tahtiParentTr)

    std::vector<Ref<TahtiSisusUIObj>> tahtiObjt;
    COMPONENT(TahtiUI, Component)
};
