#include "animation/KirjoitusAnimaatio.h"

#include "engine/data/Define.h"
#include "engine/render/RichText.h"
#include "engine/ui/Text.h"

DEFINE_COMPONENT(KirjoitusAnimaatio)

void KirjoitusAnimaatio::Init() {
    teksti = Get<Text>();
    InitKohdat();
}

void KirjoitusAnimaatio::InitKohdat() {
    kohtienMaara = static_cast<int>(kohdat.size()) - 1;
    pituudet.clear();
    for (const std::string& kohta : kohdat) {
        pituudet.push_back(static_cast<int>(RichText::Parse(kohta).characters.size()));
    }
}

void KirjoitusAnimaatio::AsetaUudetKohdat(std::vector<std::string> uudetKohdat) {
    kohdat = std::move(uudetKohdat);
    InitKohdat();
}

void KirjoitusAnimaatio::KaynnistaTekstilla(std::string kohdeteksti) {
    AsetaUudetKohdat({"", std::move(kohdeteksti)});
    Kaynnista();
}

float KirjoitusAnimaatio::KohdanValiaika(int kohtaInd) const {
    if (!kaytaMerkkivaliaikaa) return Animaatio::KohdanValiaika(kohtaInd);
    return pituudet.size() < 2 ? 0 : merkkivaliaika * static_cast<float>(pituudet[1] - pituudet[0]);
}

void KirjoitusAnimaatio::Kaynnista() {
    // At once: this frame may have moved its animations already, and would show the whole text.
    if (teksti) AsetaAjallinenKohta(t);
    Animaatio::Kaynnista();
}

void KirjoitusAnimaatio::AddTime(float dt) {
    if (OdotetaankoDelay()) return;
    // Before it may end, or a slow frame would swallow the last letters.
    if (animKaynnissa) AsetaAjallinenKohta(std::min(t + dt, KohdanValiaika()));
    Animaatio::AddTime(dt);
}

void KirjoitusAnimaatio::AsetaAjallinenKohta(float aika) {
    if (kohdat.size() < 2) return;
    double alku = pituudet.at(nKohta), loppu = pituudet[(nKohta + 1) % pituudet.size()];
    float kesto = KohdanValiaika();
    double merkit = kesto > 0 ? EasingEquations::Ease(mehustus, aika, alku, loppu - alku, kesto) : loppu;
    // All of it lies there from the beginning, so that no word jumps into the next line while it grows.
    if (teksti->GetText() != kohdat[1]) teksti->SetText(kohdat[1]);
    teksti->SetVisibleCharacters(static_cast<int>(std::ceil(merkit)));
}
