#include "events/launch/EventParkingLotObj.h"

#include "engine/data/Define.h"
#include "events/launch/EventLaunchUI.h"

DEFINE_COMPONENT(EventParkingLotObj)

void EventParkingLotObj::OnObjectClicked() {
    EventLaunchUI::Open();
}
