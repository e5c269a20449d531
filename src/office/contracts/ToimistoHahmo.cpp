#include "office/contracts/ToimistoHahmo.h"

#include "engine/data/Define.h"
#include "foundation/Unbuilt.h"

DEFINE_COMPONENT(ToimistoHahmo)

void ToimistoHahmo::AlustaRekryhahmona() {
    UNBUILT;
}
void ToimistoHahmo::AsetaRontgen(float) {
    UNBUILT;
}
void ToimistoHahmo::KavelePoisToimistolta() {
    UNBUILT;
}
