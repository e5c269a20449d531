#include "office/contracts/KerrosNappiUI.h"

#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "office/ToimistoKerros.h"
#include "office/contracts/ContractsUI.h"

DEFINE_COMPONENT(KerrosNappiUI)

void KerrosNappiUI::Paivita(const Ref<ToimistoKerros>& floor, const Ref<ToimistoKerros>& avattuKerros) {
    kerros = floor;
    Object().GetBelow<Text>()->SetText(Format(kerros->KerrosInd() + 1));
    vapaaObj->SetActive(kerros->VoidaankoAloittaaContract());
    kaynnissaObj->SetActive(kerros->OnkoKaynnissa());
    lunastettavissaObj->SetActive(kerros->OnkoRewardLunastettavissa());
    avattuObj->SetActive(kerros.Get() == avattuKerros.Get());
}

void KerrosNappiUI::OnPainettu() {
    ContractsUI::Instance()->AvaaHuoneenIkkuna(kerros);
}
