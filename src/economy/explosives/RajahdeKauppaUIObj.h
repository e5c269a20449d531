#pragma once

#include "economy/explosives/RajahdeKauppaUI.h"

class Button;
class Countdown;
class Image;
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

    Ref<Text> nimi, hinta, kuvaus;
    Ref<Image> kuva;
    Ref<Button> ostonappi, videomainosnappi;
    Ref<GameObject> saatavillaObj;  // on that button: it can be watched,
    Ref<Countdown> aikaaJaljella;   // or how long the player has to wait
    FIELDS(nimi, hinta, kuvaus, kuva, ostonappi, videomainosnappi, saatavillaObj, aikaaJaljella)

    RajahdeTuote tuote;
    Ref<RajahdeKauppaUI> kauppa;
    COMPONENT(RajahdeKauppaUIObj, Component)
};
