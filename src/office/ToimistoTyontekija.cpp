#include "office/ToimistoTyontekija.h"

#include "engine/data/Define.h"
#include "engine/numbers/Random.h"
#include "engine/render/NumberedSprites.h"

DEFINE_COMPONENT(ToimistoTyontekija)

void ToimistoTyontekija::Palkkaa(std::string uudetKuvat) {
    kuvat = std::move(uudetKuvat);
    Lepaa();
}

void ToimistoTyontekija::Tyoskentele() {
    Kirjoita();
}

void ToimistoTyontekija::Kirjoita() {
    Tee("type", 0.14f);
    CallLater(&ToimistoTyontekija::Lue, Random::Range(3.0f, 7.0f));
}

void ToimistoTyontekija::Lue() {
    Tee("read", 0.6f);
    CallLater(&ToimistoTyontekija::Kirjoita, Random::Range(1.5f, 3.0f));
}

void ToimistoTyontekija::Lepaa() {
    Tee("rest", 1.1f);
}

void ToimistoTyontekija::Juhli() {
    Tee("cheer", 0.22f);
}

void ToimistoTyontekija::Tee(const char* mita, float valiaika) {
    CancelAllCalls();
    legsSpriteAnimation->VaihdaSpritet(NumberedSprites(kuvat + "/" + mita));
    legsSpriteAnimation->AsetaValiaika(valiaika);
    legsSpriteAnimation->InitJaAloitaAlusta();
}
