#pragma once

#include "engine/routines/Routine.h"
#include "ui/CustomWindow.h"

class Countdown;
class Image;
class PriceButton;
class TahtiUI;
class Text;

// Before the car game: the company car, how far it ever flew, and the ways to a start. Every few hours one is free; who
// doesn't want to wait for that watches an advertisement or pays diamonds.
class AutopeliCustomIkkuna : public CustomWindow {
public:
    void Init() override;

    void OnChallengeNappiPainettu();
    void OnVideoNappiPainettu();
    void OnVideomainosKatsottuOnnistuneesti();
    Routine<> OnKaynnistaAutopeliTimanteillaPainettu();
    void OnChangeCarNappiPainettu();
    void OnNaytaLeaderboardsNappiPainettu();

private:
    void NaytaAuto();
    void PaivitaNapit();
    bool VoidaankoKatsoaMainos() const;
    void KaynnistaMaksettu();

    Ref<GameObject> challengeNappi, videoNappi, changeCarNappi;
    Ref<PriceButton> timanttiNappi;
    Ref<Countdown> aikateksti;  // until one is free
    Ref<Text> nimiteksti, hiScoreteksti;
    Ref<Image> autoImg;
    Ref<TahtiUI> tahtiUI;
    int maxAdSkips = 1;  // until advertisements are counted anew
    FIELDS(challengeNappi, videoNappi, timanttiNappi, changeCarNappi, aikateksti, nimiteksti, hiScoreteksti, autoImg,
           tahtiUI, maxAdSkips)
    METHODS(OnChallengeNappiPainettu, OnVideoNappiPainettu, OnKaynnistaAutopeliTimanteillaPainettu,
            OnChangeCarNappiPainettu, OnNaytaLeaderboardsNappiPainettu)
    COMPONENT(AutopeliCustomIkkuna, CustomWindow)
};
