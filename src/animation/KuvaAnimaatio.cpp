#include "animation/KuvaAnimaatio.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(KuvaAnimaatio)

void KuvaAnimaatio::AsetaSprite(int nro) {
    if (nro >= 0 && nro < static_cast<int>(spritet.size())) Aseta(spritet[nro]);
}

void KuvaAnimaatio::AsetaKohta(int kohta) {
    nKohta = kohta;
    t = 0;
    AsetaSprite(kohta);
}

void KuvaAnimaatio::VaihdaSpritet(std::vector<Asset<Sprite>> uudetSpritet) {
    Nollaa();
    spritet = std::move(uudetSpritet);
    InitKohdat();
}

void KuvaAnimaatio::Nollaa() {
    Animaatio::Nollaa();
    AsetaSprite(0);
}

void KuvaAnimaatio::OnAnimKohtaValmis() {
    Animaatio::OnAnimKohtaValmis();
    AsetaSprite(nKohta);
}

void KuvaAnimaatio::OnAnimPaadyssa() {
    Animaatio::OnAnimPaadyssa();
    if (poisPaaltaPaadyssa) Object().SetActive(false);
}
