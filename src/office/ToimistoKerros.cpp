#include "office/ToimistoKerros.h"

#include "engine/data/Define.h"
#include "foundation/Unbuilt.h"

DEFINE_COMPONENT(ToimistoKerros)

void ToimistoKerros::Init(int kerros) {
    UNBUILT;
    kerrosInd = kerros;
}

void ToimistoKerros::OnToimistoKorjattu() {
    UNBUILT;
}

void ToimistoKerros::OnContractAloitettu(std::shared_ptr<Contract> newContract) {
    UNBUILT;
    contract = std::move(newContract);
    huonetila = Huonetilat::kaynnissa;
}

void ToimistoKerros::OnContractValmis() {
    UNBUILT;
    huonetila = Huonetilat::rewardLunastettavissa;
}

void ToimistoKerros::OnContractLunastettu() {
    UNBUILT;
    contract.reset();
    huonetila = Huonetilat::eiKaytossa;
}

void ToimistoKerros::OnKerrosPainettu() {
    UNBUILT;
}
