#include "core/PeliControl.h"

#include "ui/UIControl.h"
#include "world/background/BackgroundController.h"
#include "world/camera/CameraControl.h"

DEFINE_COMPONENT(PeliControl)

const PaikkaTiedot& PeliControl::HaePaikkaTiedot(Paikkatilat paikka) const {
    return paikkaTiedot.at(static_cast<std::size_t>(paikka));
}

void PeliControl::VaihdaPaikka(Paikkatilat uusiPaikka) {
    const Paikkatilat edellinen = std::exchange(paikkatila, uusiPaikka);
    CameraControl::Instance()->AsetaUusiPaikka(HaePaikkaTiedot(uusiPaikka), edellinen);
    UIControl::Instance()->OnPaikkaNakymaVaihdettu(uusiPaikka);
    OnPaikkatilaVaihdettu(uusiPaikka);
}

void PeliControl::VaihdaTehdasJaSwipepaikka(SwipePoint swipepaikka) {
    CameraControl::Instance()->nSwipePaikka = static_cast<int>(swipepaikka);
    VaihdaPaikka(Paikkatilat::Tehdas);
}

void PeliControl::AsetaPaivanaika(bool night) {
    BackgroundController::Instance()->AsetaPaivanaika(night);
}
