#pragma once

#include "engine/objects/Component.h"
#include "shop/AdType.h"

class Button;
class Image;
class RajahdeKauppaUI;
class Text;
struct Rajahde;

// One kind of explosives in the shop: what it does, and what a pack costs.
class RajahdeKauppaUIObj : public Component {
public:
    void Init(const Rajahde& explosive, RajahdeKauppaUI& kauppaUI);
    // What it does grows with the player's milestones.
    void Paivita();

private:
    void Buy();
    void WatchAd();
    // What it is there for without diamonds; most aren't.
    AdType Ad() const;

    Ref<Text> nimi, hinta, tehokkuus;
    Ref<Image> kuva;
    Ref<Button> ostonappi, videomainosnappi;
    FIELDS(nimi, hinta, tehokkuus, kuva, ostonappi, videomainosnappi)

    const Rajahde* rajahde = nullptr;  // of the mine's data
    Ref<RajahdeKauppaUI> kauppa;
    COMPONENT(RajahdeKauppaUIObj, Component)
};
