#include "office/contracts/KerrosNappiUI.h"

#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "office/ToimistoKerros.h"
#include "office/contracts/ContractsUI.h"

DEFINE_COMPONENT(KerrosNappiUI)

void KerrosNappiUI::Init(Ref<ToimistoKerros> floor) {
    kerros = floor;
    Object().GetBelow<Text>()->SetText(Format(kerros->KerrosInd() + 1));
}

void KerrosNappiUI::Paivita(const Ref<ToimistoKerros>& avattuKerros) {
    vapaaObj->SetActive(kerros->VoidaankoAloittaaContract());
    kaynnissaObj->SetActive(kerros->OnkoKaynnissa());
    lunastettavissaObj->SetActive(kerros->OnkoRewardLunastettavissa());
    avattuObj->SetActive(kerros.Get() == avattuKerros.Get());
}

void KerrosNappiUI::OnPainettu() {
    ContractsUI::Instance()->AvaaHuoneenIkkuna(kerros);
}
