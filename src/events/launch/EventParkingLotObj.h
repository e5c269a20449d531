#pragma once

#include "engine/objects/Component.h"

// The event's bus stop in the car park: when it closes, and a tap leads there.
class EventParkingLotObj : public Component {
public:
    void OnObjectClicked();

private:
    METHODS(OnObjectClicked)
    COMPONENT(EventParkingLotObj, Component)
};
