#include "engine/render/Camera.h"

#include <algorithm>

#include "engine/data/Define.h"
#include "engine/objects/World.h"
#include "engine/render/Painter.h"
#include "engine/render/Renderer.h"

DEFINE_COMPONENT(Camera)

std::vector<Ref<Camera>> Camera::InOrder() {
    auto cameras = World::FindAll<Camera>();
    std::erase_if(cameras, [](const Ref<Camera>& camera) { return !camera->Enabled(); });
    std::stable_sort(cameras.begin(), cameras.end(), [](auto& a, auto& b) { return a->order < b->order; });
    return cameras;
}

Box Camera::Seen() const {
    Vector2 middle = Object().Position().XY(), area = ScreenArea().Size();
    Vector2 reach{halfHeight * area.x / area.y, halfHeight};
    return {middle - reach, middle + reach};
}

Box Camera::ScreenArea() const {
    return {gameArea.At(viewport.min), gameArea.At(viewport.max)};
}

bool Camera::Shows(SortingLayer layer) const {
    return layers.empty() || std::find(layers.begin(), layers.end(), layer) != layers.end();
}

Ref<Camera> Camera::Main() {
    auto cameras = InOrder();
    return cameras.empty() ? Ref<Camera>() : cameras.front();
}

void Camera::DrawAll(Painter& painter) {
    for (const Ref<Camera>& camera : InOrder()) {
        painter.Look(camera->Seen(), camera->ScreenArea());
        if (camera->background.a > 0) painter.Clear(camera->background);
        Renderer::DrawSeen(painter, *camera);
        painter.SetShade({});
    }
}
