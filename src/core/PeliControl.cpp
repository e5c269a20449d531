#include "core/PeliControl.h"

#include "core/IInitPCObj.h"
#include "core/TimeDateHandler.h"
#include "foundation/Unbuilt.h"
#include "progression/ProgressPoint.h"
#include "ui/AlkuPanelUI.h"
#include "ui/BackgroundController.h"
#include "ui/MusicManager.h"
#include "ui/UIControl.h"
#include "ui/WeatherControl.h"
#include "world/CameraControl.h"

DEFINE_COMPONENT(PeliControl)

void PeliControl::OnStart() {
    UNBUILT;
    inited = !BackgroundController::Instance();  // a scene without the street has no more to start
    if (inited) return;
    MusicManager::Instance()->Init(true);
    CameraControl::Instance()->Init();
    UIControl::Instance()->Init();
    BackgroundController::Instance()->Init();
    WeatherControl::Instance()->Init();
    VaihdaPaikka(Paikkatilat::Tehdas);
    inited = true;
    ExecuteInitObjs();
    TimeDateHandler::Instance()->OnPaivanAikaVaihtunut();
    AlkuPanelUI::Instance()->OnLatausValmis(false);
}

const PaikkaTiedot& PeliControl::HaePaikkaTiedot(Paikkatilat paikka) const {
    return paikkaTiedot.at(static_cast<std::size_t>(paikka));
}

void PeliControl::VaihdaPaikka(Paikkatilat uusiPaikka) {
    const Paikkatilat edellinen = std::exchange(paikkatila, uusiPaikka);
    CameraControl::Instance()->AsetaUusiPaikka(HaePaikkaTiedot(uusiPaikka), edellinen);
    if (Ref<UIControl> ui = UIControl::Instance()) ui->OnPaikkaNakymaVaihdettu(uusiPaikka);
    OnPaikkatilaVaihdettu(uusiPaikka);
}

void PeliControl::VaihdaTehdasJaSwipepaikka(SwipePoint swipepaikka) {
    CameraControl::Instance()->nSwipePaikka = static_cast<int>(swipepaikka);
    VaihdaPaikka(Paikkatilat::Tehdas);
}

void PeliControl::AddInitObj(Ref<IInitPCObj> initObj) {
    if (inited) {
        initObj->Init();
    } else {
        initObjs.push_back(initObj);
    }
}

void PeliControl::ExecuteInitObjs() {
    for (const Ref<IInitPCObj>& initObj : initObjs) {
        if (initObj) initObj->Init();
    }
    initObjs.clear();
}

Task<> PeliControl::CheckEventStateAsync() {
    UNBUILT;
    Task<> done;
    done.Complete();
    return done;
}

void PeliControl::AsetaPaivanaika(bool night) {
    if (Ref<BackgroundController> background = BackgroundController::Instance()) background->AsetaPaivanaika(night);
}
