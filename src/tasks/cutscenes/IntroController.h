#pragma once

#include "engine/data/Template.h"
#include "foundation/OnlyInScene.h"
#include "tasks/cutscenes/Kohtaus.h"

class FadeAnimaatio;
class Image;
class KirjoitusAnimaatio;
class Text;

ENUM(IntroTilat, prestigesiirtyma, galaksiSiirtyma)

// Plays the cutscenes, in which the company's board talks about what comes next. They cover the whole screen; each tap
// brings the next line, and after the last one the game goes on with what the scene was about.
//
// A scene is a template with a Kohtaus: its stage, its people, their lines. What lies over all of them, such as the
// panel with the words, belongs to this.
class IntroController : public OnlyInScene<IntroController> {
public:
    // On the way to a planet that the player never saw before,
    void AloitaPrestigeSiirtymaAnim();
    // and to another galaxy.
    void AloitaGalaksiSiirtyma(bool ekaGalaksi);

    // A tap anywhere.
    void OnRuutuKlikattu() { PuhuSeuraava(); }

private:
    void Aloita(IntroTilat tila, const Template<Kohtaus>& pohja, int kerta);
    void PuhuSeuraava();
    void Puhu(IntroRepliikki& repliikki);
    void OnIntroPaadyssa();
    void OnFadePaadyssa();

    Template<Kohtaus> prestigesiirtyma, ekaGalaksiSiirtyma, muutGalaksiSiirtymat;
    Ref<GameObject> nayttamo;  // holds the scene
    Ref<Text> puhujanNimiteksti;
    Ref<Image> puhujanKuva;
    Ref<Animaatio> puhujanKuvaAnim;
    Ref<KirjoitusAnimaatio> puheteksti;
    Ref<FadeAnimaatio> fadeAnim;
    FIELDS(prestigesiirtyma, ekaGalaksiSiirtyma, muutGalaksiSiirtymat, nayttamo, puhujanNimiteksti, puhujanKuva,
           puhujanKuvaAnim, puheteksti, fadeAnim)

    IntroTilat introtila = IntroTilat::prestigesiirtyma;
    Ref<Kohtaus> kohtaus;
    int repliikkisarja = 0;       // of the scene's sets of lines
    int nRepliikkiInd = -1;       // the line that is on, or -1 before the first
    bool onYlimaarainen = false;  // that line waits for one tap more
    bool lopetataan = false;
    METHODS(AloitaPrestigeSiirtymaAnim, AloitaGalaksiSiirtyma, OnRuutuKlikattu)
    COMPONENT(IntroController, Component)
};
