#include "world/CameraControl.h"

#include "engine/data/Define.h"
#include "foundation/Unbuilt.h"

DEFINE_COMPONENT(CameraControl)

void CameraControl::AvaaSwipePaikka(SwipePoint paikka, bool avaa) {
    UNBUILT;
    for (SwipePointData& spot : swipePoints) {
        if (spot.point == paikka) spot.isOpen = avaa;
    }
}

void CameraControl::OnIkkunatilaVaihdettu() {
    UNBUILT;
}

void CameraControl::StopMoveToPosAnim() {
    UNBUILT;
}

void CameraControl::ZoomToOre(bool, bool) {
    UNBUILT;
}

void CameraControl::SiirraKameraPoisAlias() {
    UNBUILT;
}

void CameraControl::SiirraKameraTakaisinAlias() {
    UNBUILT;
}
