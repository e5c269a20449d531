#include "engine/ui/ScrollBar.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(ScrollBar)

void ScrollBar::Show(float newPosition, float newShare) {
    newShare = std::clamp(newShare, 0.f, 1.f);
    newPosition = std::clamp(newPosition, 0.f, 1.f);
    if (position == newPosition && share == newShare) return;
    position = newPosition;
    share = newShare;
    Object().SetActive(share < 1);
    if (!handle) return;
    float Vector2::*along = vertical ? &Vector2::y : &Vector2::x;
    RectTransform rect = handle->CopyRect();
    rect.anchorMin.*along = position * (1 - share);
    rect.anchorMax.*along = rect.anchorMin.*along + share;
    handle->SetRect(rect);
}

float ScrollBar::ShareAt(Vector2 point) const {
    Vector2 local = Object().ToWorld().Inverse() * point;
    Box box = Object().LocalRect();
    Vector2 place = (local - box.min) / box.Size();
    return vertical ? place.y : place.x;
}

void ScrollBar::OnPress(const PointerEvent& pointer) {
    float at = ShareAt(pointer.position), start = position * (1 - share);
    bool onHandle = at >= start && at <= start + share;
    grip = onHandle ? at - start : share / 2;
    OnDrag(pointer);
}

void ScrollBar::OnDrag(const PointerEvent& pointer) {
    if (share < 1) onMove(std::clamp((ShareAt(pointer.position) - grip) / (1 - share), 0.f, 1.f));
}
