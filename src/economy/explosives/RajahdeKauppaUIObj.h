#pragma once

#include "economy/explosives/RajahdeKauppaUI.h"

class Image;
class PriceButton;
class Text;

// A row of the explosives shop: what is sold, what it costs, and whether an advertisement gets it too.
class RajahdeKauppaUIObj : public Component {
public:
    void Init(RajahdeTuote sold, RajahdeKauppaUI& kauppaUI);
    // What explosives do grows with the player's milestones, and advertisements come and go.
    void Paivita();

private:
    void Buy() { kauppa->OstoTapahtuma(tuote); }
    void WatchAd() { kauppa->KatsoMainos(tuote); }

    Ref<Text> nimi, kuvaus;
    Ref<Image> kuva;
    Ref<PriceButton> ostonappi, videomainosnappi;
    FIELDS(nimi, kuvaus, kuva, ostonappi, videomainosnappi)

    RajahdeTuote tuote;
    Ref<RajahdeKauppaUI> kauppa;
    COMPONENT(RajahdeKauppaUIObj, Component)
};
