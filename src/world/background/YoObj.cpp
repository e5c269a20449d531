#include "world/background/YoObj.h"

#include "engine/data/Define.h"
#include "world/background/BackgroundController.h"

DEFINE_COMPONENT(YoObj)

void YoObj::OnCreate() {
    if (Ref<BackgroundController> background = BackgroundController::Instance()) {
        background->OnPaivanaikaVaihdettu.Add(this, &YoObj::Refresh);
        Refresh();
    }
}

void YoObj::Refresh() {
    Object().SetActive(BackgroundController::Instance()->IsNight());
}
