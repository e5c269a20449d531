#include "office/contracts/ContractsUI.h"

#include "engine/data/Define.h"
#include "foundation/Unbuilt.h"

DEFINE_COMPONENT(ContractsUI)

void ContractsUI::AvaaYleisnakyma() {
    UNBUILT;
}

void ContractsUI::AvaaHuoneenIkkuna(Ref<ToimistoKerros> kerros) {
    UNBUILT;
    avattuKerros = kerros;
}

void ContractsUI::AsetaSpawnaaUudetUIObjt() {
    UNBUILT;
}

void ContractsUI::PaivitaHuoneUI() {
    UNBUILT;
}

void ContractsUI::OnBackPainettu() {
    UNBUILT;
}
