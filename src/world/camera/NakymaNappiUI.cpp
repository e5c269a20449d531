#include "world/camera/NakymaNappiUI.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "mine/pit/PowerMeterControl.h"

DEFINE_COMPONENT(NakymaNappiUI)

void NakymaNappiUI::Init() {
    PowerMeterControl::Instance()->OnMittariJaassa.Add(this, &NakymaNappiUI::Paivita);
    PowerMeterControl::Instance()->OnMittariJaaLoppu.Add(this, &NakymaNappiUI::Paivita);
}

void NakymaNappiUI::OnNappiPainettu() {
    DataControl::PC().VaihdaPaikka(nNakyma == Paikkatilat::Kartta ? Paikkatilat::Tehdas : Paikkatilat::Kartta);
}

void NakymaNappiUI::AsetaNapinNakyma(Paikkatilat paikkatila) {
    nNakyma = paikkatila;
    Paivita();
}

void NakymaNappiUI::Paivita() {
    const Nakyma& look = nakymat.at(static_cast<std::size_t>(nNakyma));
    kuva->SetSprite(look.kuva);
    teksti->SetText(look.teksti);
    const bool inStreet = nNakyma == Paikkatilat::Tehdas;
    jaapuikot->SetActive(inStreet && PowerMeterControl::Instance()->State() == FlameMeterState::Frozen);
}
