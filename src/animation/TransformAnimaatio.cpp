#include "animation/TransformAnimaatio.h"

#include "engine/app/Log.h"
#include "engine/data/Define.h"

DEFINE_COMPONENT(TransformAnimaatio)

void TransformAnimaatio::InitKohdat() {
    kohtienMaara = static_cast<int>(kohdat.size());
    if (kohtienMaara == 1) Log::Error("{} virheelliset kohdat!", Object().Path());
    if (!pingPong && kohtienMaara > 0) --kohtienMaara;
    if (kaytaAluetta) {
        pingPong = false;
        kaytaVakionopeutta = true;
    }
    if (kaytaVakionopeutta) InitVakionopeus();
}

void TransformAnimaatio::InitVakionopeus() {
    vakionopeusValiajat.clear();
    bool omatNopeudet = static_cast<int>(customVakionopeudet.size()) == kohtienMaara;
    for (int i = 0; i < kohtienMaara; ++i) {
        float matka = (kohdat[(i + 1) % kohdat.size()] - kohdat[i]).Length();
        vakionopeusValiajat.push_back(matka / (omatNopeudet ? customVakionopeudet[i] : Vakionopeus()));
    }
}

void TransformAnimaatio::AsetaUudetKohdat(std::vector<Vector2> uudetKohdat) {
    kohdat = std::move(uudetKohdat);
    InitKohdat();
}

void TransformAnimaatio::AsetaUusiAlue(const MinMaxVector2& uusiAlue) {
    alue = uusiAlue;
    InitKohdat();
}

void TransformAnimaatio::MoveTo(Vector2 targetPos) {
    AsetaUudetKohdat({HaePaikka(), targetPos});
    Kaynnista();
}

void TransformAnimaatio::AsetaVakionopeus(float nopeus) {
    vakionopeus.max = nopeus;
    kaytaVakionopeutta = true;
    InitVakionopeus();
}

void TransformAnimaatio::AsetaVakionopeus(MinMax nopeus) {
    vakionopeus.min = nopeus.min;
    AsetaVakionopeus(nopeus.max);
}

void TransformAnimaatio::AsetaKohta(int nro) {
    if (nro >= 0 && nro < static_cast<int>(kohdat.size())) Aseta(kohdat[nro]);
}

float TransformAnimaatio::KohdanValiaika(int kohtaInd) const {
    if (!kaytaVakionopeutta) return Animaatio::KohdanValiaika(kohtaInd);
    return kohtaInd < static_cast<int>(vakionopeusValiajat.size()) ? vakionopeusValiajat[kohtaInd] : 0;
}

void TransformAnimaatio::AddTime(float dt) {
    AsetaPaikka(t + dt);
    Animaatio::AddTime(dt);
}

void TransformAnimaatio::AsetaPaikka(float aika) {
    if (OdotetaankoDelay() || kohdat.empty()) return;
    Aseta(Valilla(NykyinenKohta(), SeuraavaKohta(), Osuus(mehustus, std::min(aika, KohdanValiaika()))));
}

void TransformAnimaatio::Kaynnista() {
    if (kaytaAluetta) AsetaUudetKohdat({HaePaikka(), alue.RandomValue()});
    Animaatio::Kaynnista();
}

void TransformAnimaatio::Nollaa() {
    Animaatio::Nollaa();
    AsetaKohta(0);
}
