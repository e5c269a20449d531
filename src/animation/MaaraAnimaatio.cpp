#include "animation/MaaraAnimaatio.h"

#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"

DEFINE_COMPONENT(MaaraAnimaatio)

void MaaraAnimaatio::Init() {
    teksti = Get<Text>();
    ArvoAnimaatio::Init();
}

void MaaraAnimaatio::KaynnistaLuvulla(BigDouble kohdeluku) {
    AsetaUudetKohdat({0, kohdeluku});
    Kaynnista();
}

void MaaraAnimaatio::AsetaLoppuun() {
    AsetaKohta(static_cast<int>(kohdat.size()) - 1);
}

void MaaraAnimaatio::Aseta(BigDouble arvo) {
    if (!teksti) Init();
    teksti->SetText(Format(arvo, muotoilu));
}

void MaaraAnimaatio::AddTime(float dt) {
    if (OdotetaankoDelay()) return;
    if (animKaynnissa) AsetaAjallinenKohta(std::min(t + dt, KohdanValiaika()));
    Animaatio::AddTime(dt);
}
