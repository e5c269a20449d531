#include "engine/ui/TapArea.h"

#include "engine/data/Define.h"
#include "engine/objects/World.h"
#include "engine/render/Camera.h"
#include "engine/render/Renderer.h"

DEFINE_COMPONENT(TapArea)

bool TapArea::Contains(Vector2 worldPoint) const {
    if (box != Box()) return box.Contains(Object().ToWorld().Inverse() * worldPoint);
    Ref<Renderer> renderer = Get<Renderer>();
    return renderer && renderer->WorldBounds().Contains(worldPoint);
}

bool TapArea::IsOver(const TapArea& other) const {
    if (order != other.order) return order > other.order;
    Ref<Renderer> mine = Get<Renderer>(), its = other.Get<Renderer>();
    if (!mine || !its) return true;  // the younger one, since they are asked by age
    if (mine->layer != its->layer) return mine->layer > its->layer;
    if (mine->order != its->order) return mine->order > its->order;
    return Object().Position().z <= other.Object().Position().z;
}

Ref<TapArea> TapArea::Topmost(Vector2 pixels) {
    auto cameras = Camera::InOrder();
    std::reverse(cameras.begin(), cameras.end());
    for (const Ref<Camera>& camera : cameras) {
        if (!camera->ScreenArea().Contains(pixels)) continue;
        Vector2 point = camera->ScreenToWorld(pixels);
        Ref<TapArea> topmost;
        for (const Ref<TapArea>& area : World::FindAll<TapArea>()) {
            if (!area->Enabled() || !area->Contains(point)) continue;
            if (!topmost || area->IsOver(*topmost)) topmost = area;
        }
        if (topmost) return topmost;
    }
    return {};
}
