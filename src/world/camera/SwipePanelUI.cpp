#include "world/camera/SwipePanelUI.h"

#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "ui/UIControl.h"
#include "world/camera/CameraControl.h"

DEFINE_COMPONENT(SwipePanelUI)

void SwipePanelUI::Init() {
    CameraControl& camera = *CameraControl::Instance();
    Paivita(camera.nSwipePaikka);
    RefreshOpenKnobs(camera.swipePoints);
}

void SwipePanelUI::Paivita(int uusipaikka) {
    for (int i = 0; i < static_cast<int>(knobs.size()); ++i) knobs[i]->SetOpacity(i == uusipaikka ? 1 : 0.65f);
}

void SwipePanelUI::RefreshOpenKnobs(const std::vector<SwipePointData>& swipepoints) {
    for (std::size_t i = 0; i < knobs.size(); ++i) {
        knobs[i]->Object().SetActive(i < swipepoints.size() && swipepoints[i].isOpen);
    }
    for (std::size_t i = knobs.size(); i < swipepoints.size(); ++i) {
        if (swipepoints[i].isOpen) Log::Error("Please add new knobs to SwipePanelUI!");
    }
}

void SwipePanelUI::OnKnobPainettu(int spot) {
    constexpr float kesto = 0.4f;
    CameraControl& camera = *CameraControl::Instance();
    if (camera.isLed || !camera.swipePoints.at(spot).isOpen) return;
    camera.StopAllAnims();
    camera.StartMoveToPos(camera.swipePoints[spot].x, camera.Position().y, kesto);
    camera.AsetaNSwipePaikkaManuaalisesti(spot);
    UIControl::Instance()->OnSwipePaikkaVaihdettu(spot);
}
