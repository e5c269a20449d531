#include "animation/FadeAnimaatio.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(FadeAnimaatio)

void FadeAnimaatio::Fade(float alkukohta, float loppukohta, float kesto) {
    AsetaUudetArvot(alkukohta, loppukohta, kesto);
    AloitaAlusta();
}

void FadeAnimaatio::ShowOrFade(bool shows) {
    if (shows) {
        Nollaa();
    } else if (!Shown()) {
        Object().SetActive(false);
    } else if (!AnimKaynnissa()) {
        AloitaAlusta();
    }
}

void FadeAnimaatio::Pysayta() {
    ArvoAnimaatio::Pysayta();
    if (tyhjaPaadyssa) Aseta(0);
}
