#include "world/map/MeriShaderZoom.h"

#include <algorithm>

#include "engine/data/Define.h"
#include "engine/render/SpriteRenderer.h"
#include "foundation/numbers/Numbers.h"
#include "world/camera/CameraControl.h"

DEFINE_COMPONENT(MeriShaderZoom)

void MeriShaderZoom::OnCreate() {
    CameraControl::Instance()->OnKameraaZoomattu.Add(this, &MeriShaderZoom::OnKameraaZoomattu);
    OnKameraaZoomattu();
}

void MeriShaderZoom::OnKameraaZoomattu() {
    AsetaMaterial(CameraControl::Instance()->Cam().halfHeight);
}

void MeriShaderZoom::AsetaMaterial(float zoom) {
    const float osuus = Clamp01(Normalize01(zoom, zoomRajat.min, zoomRajat.max));
    Get<SpriteRenderer>()->SetEffect("darken", syvyys * (0.1f + 0.9f * osuus));
}
