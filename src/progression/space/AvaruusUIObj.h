#pragma once

#include <string>

#include "engine/objects/Component.h"
#include "engine/render/Material.h"

class Animaatio;
class AvaruusUI;
class Image;
class PriceButton;
class Text;
struct PlaneettaData;

// A planet in the space view's column. What the player has left behind is mined out, his own shows the mine's level,
// the next one waits for a tap, and those beyond are still dark.
class AvaruusUIObj : public Component {
public:
    // By its number from 0, and how large it is seen. `data` is none for planets without a name.
    void Init(int ind, float koko, AvaruusUI& avaruusUI, const PlaneettaData* data);
    int Planet() const { return planet; }
    const Image& Picture() const;

    void RefreshLevelUI();
    // The way there is open.
    void SetPrestigeReadyObjs();
    // He has just skipped it, and it blows up.
    void OnPlanetPurchase();

    void OnPlanetClick();
    void OnPurchaseClick();

private:
    void ShowState(const PlaneettaData* data);
    void ShowPurchase();

    Ref<Image> planeettaPohja, planeettaPilvet;
    Ref<Text> nimi, paivamaara;
    Ref<GameObject> contentPanel, contentTekstiPanel;  // to the left and to the right in turn
    // Each belongs to one state of a planet.
    Ref<GameObject> hajonnutObjt, nykyinenContent, lukittuContent, nextContent, prestigeContent;
    Ref<PriceButton> purchaseButton;
    Ref<Animaatio> blast;
    std::shared_ptr<Material> seuraavanMat, muidenMat, hajonnutMat;  // his own has none
    float tekstienKorkeus = 90;                                      // below each planet, however small that is
    FIELDS(planeettaPohja, planeettaPilvet, nimi, paivamaara, contentPanel, contentTekstiPanel, hajonnutObjt,
           nykyinenContent, lukittuContent, nextContent, prestigeContent, purchaseButton, blast, seuraavanMat,
           muidenMat, hajonnutMat, tekstienKorkeus)

    Ref<AvaruusUI> avaruusUI;
    int planet = 0;
    METHODS(OnPlanetClick, OnPurchaseClick)
    COMPONENT(AvaruusUIObj, Component)
};
