#pragma once

#include "engine/data/Template.h"
#include "foundation/objects/OnlyInScene.h"
#include "tasks/cutscenes/Kohtaus.h"

class FadeAnimaatio;
class Image;
class KirjoitusAnimaatio;
class Text;

ENUM(IntroTilat, intro, prestigesiirtyma, hqRepair, galaksiSiirtyma)

// Plays the cutscenes, in which the company's board talks about what comes next. They cover the whole screen; each tap
// brings the next line, and after the last one the game goes on with what the scene was about.
//
// A scene is a template with a Kohtaus: its stage, its people, their lines. What lies over all of them, such as the
// panel with the words, belongs to this.
class IntroController : public OnlyInScene<IntroController> {
public:
    // How the last chief left, and the player came.
    void Aloita();
    // The window that he left through is mended.
    void AloitaHQRepair();
    // On the way to a planet that the player never saw before,
    void AloitaPrestigeSiirtymaAnim();
    // and to another galaxy.
    void AloitaGalaksiSiirtyma(bool ekaGalaksi);

    // A tap anywhere.
    void OnRuutuKlikattu();
    // Ends the scene at once, with all that follows from it.
    void OnSkipNappiPainettu();

    // While something happens on the stage taps are in vain. Who taps on and on may skip the rest.
    void Odota() { odotetaan = true; }
    // The last words make way for the picture until it goes on.
    void PiilotaSanat();
    // The first line comes by itself, all others with a tap.
    void Jatka();

private:
    void AloitaShared(IntroTilat tila, const Template<Kohtaus>& pohja, int kerta);
    void PuhuSeuraava();
    void Puhu(IntroRepliikki& repliikki);
    void OnIntroPaadyssa();
    void OnFadePaadyssa();
    void PalaaPeliin();

    Template<Kohtaus> intro, hqRepair, prestigesiirtyma, ekaGalaksiSiirtyma, muutGalaksiSiirtymat;
    Ref<GameObject> nayttamo;  // holds the scene
    Ref<GameObject> alapanel;  // with the words
    Ref<GameObject> introSkip;
    Ref<Text> puhujanNimiteksti;
    Ref<Image> puhujanKuva;
    Ref<Animaatio> puhujanKuvaAnim;
    Ref<KirjoitusAnimaatio> puheteksti;
    Ref<GameObject> jatkuuMerkki;  // appears behind the last word: a tap goes on
    Ref<FadeAnimaatio> fadeAnim;
    FIELDS(intro, hqRepair, prestigesiirtyma, ekaGalaksiSiirtyma, muutGalaksiSiirtymat, nayttamo, alapanel, introSkip,
           puhujanNimiteksti, puhujanKuva, puhujanKuvaAnim, puheteksti, jatkuuMerkki, fadeAnim)

    IntroTilat introtila = IntroTilat::prestigesiirtyma;
    Ref<Kohtaus> kohtaus;
    int repliikkisarja = 0;       // of the scene's sets of lines
    int nRepliikkiInd = -1;       // the line that is on, or -1 before the first
    int nahtyEnnen = -1;          // the line before which something was seen last
    bool onYlimaarainen = false;  // that line waits for one tap more
    bool odotetaan = false;
    int skipcounter = 0;  // taps in vain
    bool lopetataan = false;
    METHODS(Aloita, AloitaHQRepair, OnSkipNappiPainettu, AloitaPrestigeSiirtymaAnim, AloitaGalaksiSiirtyma,
            OnRuutuKlikattu)
    COMPONENT(IntroController, Component)
};
