#pragma once

#include "engine/objects/Component.h"

class Animaatio;
class FadeCanvasGroupAnimaatio;
class Image;
class Text;

// The bar beside the pit: how far the player has come on this planet, with the next planet at its lower end.
class KuoppaPalkkiUI : public Component {
public:
    void Init();

    void OnPalkkiPainettu();
    // Leads to the next planet, once this one is done.
    void OnPalloPainettu();

private:
    void Refresh();

    Ref<Text> planetTargetLevelteksti;
    Ref<GameObject> taustapalkki, youreHereKohta;
    Ref<FadeCanvasGroupAnimaatio> youreHereAnim;
    Ref<Image> loppukuva, tasoikoni;
    Ref<GameObject> loppulukko;
    std::vector<Ref<Animaatio>> lukittuAnimaatiot;  // the padlock and the level it waits for
    FIELDS(planetTargetLevelteksti, taustapalkki, youreHereKohta, youreHereAnim, loppukuva, tasoikoni, loppulukko,
           lukittuAnimaatiot)

    METHODS(OnPalkkiPainettu, OnPalloPainettu)
    COMPONENT(KuoppaPalkkiUI, Component)
};
