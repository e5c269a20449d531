#include "ui/rewards/CounterLight.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/WindowType.h"
#include "engine/data/Define.h"

DEFINE_COMPONENT(CounterLight)

void CounterLight::Shine(float seconds) {
    if (!home) {
        if (!DataControl::PC().IsAnyWindowOrUIActive(WindowType::mining)) return;
        home = Object().Parent();
        Object().SetParent(front, GameObject::Keep::LocalPose);
        Object().SetSiblingIndex(0);
        plate->SetActive(true);
    }
    CancelCall(&CounterLight::GoBack);
    CallLater(&CounterLight::GoBack, seconds);
}

void CounterLight::GoBack() {
    Object().SetParent(home, GameObject::Keep::LocalPose);
    home = nullptr;
    plate->SetActive(false);
}
