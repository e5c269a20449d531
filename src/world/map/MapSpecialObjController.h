#pragma once

#include <vector>

#include "foundation/objects/OnlyInScene.h"

class ReserveWorldObj;

// Keeps the planet's reserves together: tells the player how many of them wait for him, and leads him from one to the
// next.
class MapSpecialObjController : public OnlyInScene<MapSpecialObjController> {
public:
    // In the order in which they came to the map.
    const std::vector<Ref<ReserveWorldObj>>& Reserves() const { return reserves; }
    void AddReserve(ReserveWorldObj& reserve);
    void OnReserveStateChange() const;
    void MoveCameraToNextReserveObj();
    std::vector<Ref<ReserveWorldObj>> WaitingForPlayer() const;

private:
    std::vector<Ref<ReserveWorldObj>> reserves;
    int lastSelectedReserveInd = -1;  // among those that waited then
    COMPONENT(MapSpecialObjController, Component)
};
