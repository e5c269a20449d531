#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "animation/Animaatio.h"
#include "engine/numbers/BigDouble.h"
#include "foundation/objects/OnlyInScene.h"

class MaaraAnimaatio;

// An effect that fills the screen.
struct UIEfekti {
    std::string nimi;
    Ref<Animaatio> anim;
    FIELDS(nimi, anim)
};

// Effects that fill the screen, and the show of a time warp: three counters race up to the time that it skipped, and
// the coins and levels that this brought. A tap starts them, the next one ends them, and the third takes the coins.
class EfektitUI : public OnlyInScene<EfektitUI> {
public:
    void Kaynnista(const std::string& nimi);

    // Where there is no screen, the coins are the player's at once. A second warp adds to one that he is still looking
    // at.
    static void AlustaJaKaynnistaTimewarp(double seconds, const BigDouble& coins, int levels);
    void OnTimewarpPainettu();
    // Whether it covers everything.
    static bool IsTimewarpShown();
    // Coins that still lie there belong to the player, who may leave for good: whoever saves calls this first.
    static void CreditPending();

private:
    // What the player's taps lead through.
    enum class Timewarp { Waiting, Counting, Counted, Over };

    Animaatio& HaeEfekti(std::string_view nimi) const;
    void ShowTimewarp();
    void AloitaTimewarpAnimaatiot();
    void AsetaTimeWarpAnimaatiotLoppuun();
    void OnTimewarpValmis() { timewarp = Timewarp::Counted; }
    void ClaimPalkinnotJaPoistu();
    std::vector<Ref<MaaraAnimaatio>> Counters() const;

    std::vector<UIEfekti> efektit;
    Ref<MaaraAnimaatio> timewarpAikateksti, timewarpMaarateksti, timewarpLvlsProgressedteksti;
    float timewarpAlkuOdotusaika = 1;  // seconds until they count by themselves
    std::vector<Ref<Animaatio>> timewarpAlkuanimaatiot;
    FIELDS(efektit, timewarpAikateksti, timewarpMaarateksti, timewarpLvlsProgressedteksti, timewarpAlkuOdotusaika,
           timewarpAlkuanimaatiot)

    Timewarp timewarp = Timewarp::Over;
    double timewarpSeconds = 0;
    BigDouble timewarpCoins;
    int timewarpLevels = 0;
    bool isCredited = false;
    METHODS(Kaynnista, OnTimewarpPainettu)
    COMPONENT(EfektitUI, Component)
};
