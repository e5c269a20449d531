#include "world/map/MapSpecialObjController.h"

#include "engine/data/Define.h"
#include "ui/UIControl.h"
#include "world/map/ReserveWorldObj.h"

DEFINE_COMPONENT(MapSpecialObjController)

void MapSpecialObjController::AddReserve(ReserveWorldObj& reserve) {
    reserves.push_back(&reserve);
}

std::vector<Ref<ReserveWorldObj>> MapSpecialObjController::WaitingForPlayer() const {
    std::vector<Ref<ReserveWorldObj>> waiting;
    for (const Ref<ReserveWorldObj>& reserve : reserves) {
        if (reserve->State() == ReserveState::unlocked || reserve->State() == ReserveState::claimReward) {
            waiting.push_back(reserve);
        }
    }
    return waiting;
}

void MapSpecialObjController::OnReserveStateChange() const {
    if (Ref<UIControl> ui = UIControl::Instance()) {
        ui->PaivitaKarttaVipNotification(static_cast<int>(WaitingForPlayer().size()));
    }
}

void MapSpecialObjController::MoveCameraToNextReserveObj() {
    const std::vector<Ref<ReserveWorldObj>> waiting = WaitingForPlayer();
    if (waiting.empty()) return;
    lastSelectedReserveInd = (lastSelectedReserveInd + 1) % static_cast<int>(waiting.size());
    waiting[lastSelectedReserveInd]->MoveAndZoomCamera();
}
