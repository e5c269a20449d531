#include "events/PlaceInEvents.h"

#include "core/PeliControl.h"
#include "engine/data/Define.h"

DEFINE_COMPONENT(PlaceInEvents)

void PlaceInEvents::OnCreate() {
    if (!PeliControl::IsEvent) return;
    RectTransform rect = Object().CopyRect();
    rect.position = pos;
    if (size != Vector2{}) rect.size = size;
    Object().SetRect(rect);
}
