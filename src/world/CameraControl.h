#pragma once

#include <vector>

#include "foundation/OnlyInScene.h"
#include "world/SwipePoint.h"

// Moves the camera over the planet's map and along the street.
class CameraControl : public OnlyInScene<CameraControl> {
public:
    std::vector<SwipePointData> swipePoints;
    int nSwipePaikka = static_cast<int>(SwipePoint::Mining);

    void AvaaSwipePaikka(SwipePoint paikka, bool avaa);
    void OnIkkunatilaVaihdettu();
    void StopMoveToPosAnim();
    void ZoomToOre(bool value, bool instaZoom);
    // Out of sight, for as long as a window covers the world anyway.
    void SiirraKameraPoisAlias();
    void SiirraKameraTakaisinAlias();

private:
    FIELDS(swipePoints)
    COMPONENT(CameraControl, Component)
};
