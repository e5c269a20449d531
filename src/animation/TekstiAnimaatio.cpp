#include "animation/TekstiAnimaatio.h"

#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"

DEFINE_COMPONENT(TekstiAnimaatio)

void TekstiAnimaatio::Init() {
    teksti = Get<Text>();
    ArvoAnimaatio::Init();
}

void TekstiAnimaatio::KaynnistaArvoilla(BigDouble alkuarvo, BigDouble loppuarvo, float kesto) {
    AsetaUudetArvot(alkuarvo, loppuarvo, kesto);
    Kaynnista();
}

void TekstiAnimaatio::AsetaTeksti(std::string_view str) {
    if (!teksti) Init();
    teksti->SetText(str);
}

void TekstiAnimaatio::Aseta(BigDouble naytettavaLuku) {
    AsetaTeksti(customFormat ? customFormat(naytettavaLuku) : Format(naytettavaLuku));
}
