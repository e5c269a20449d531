#include "world/camera/ButtonTrackCameraMovement.h"

#include "engine/data/Define.h"
#include "engine/render/Camera.h"

DEFINE_COMPONENT(ButtonTrackCameraMovement)

void ButtonTrackCameraMovement::OnPress(const PointerEvent&) {
    startPos = Camera::Main()->Object().Position();
}

void ButtonTrackCameraMovement::OnClick(const PointerEvent&) {
    Vector2 way = Camera::Main()->Object().Position().XY() - startPos.XY();
    if (way.Length() < maxAllowedMovement) onClickEvent();
}
