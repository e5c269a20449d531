#include "foundation/objects/SceneObjects.h"

#include "engine/data/Prototype.h"
#include "engine/render/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/UI.h"

namespace {

Matrix UnscaledPose(const GameObject& object) {
    float angle = object.Angles().z;
    for (Ref<GameObject> parent = object.Parent(); parent; parent = parent->Parent()) angle += parent->Angles().z;
    auto [cos, sin] = Vector2::Towards(angle);
    return {cos, -sin, sin, cos, object.Position().x, object.Position().y};
}

}  // namespace

std::string GetGameObjectPath(const GameObject& object) {
    return "/" + object.Path();
}

Vector2 TransformPointUnscaled(const GameObject& object, Vector2 point) {
    return UnscaledPose(object) * point;
}
Vector2 InverseTransformPointUnscaled(const GameObject& object, Vector2 point) {
    return UnscaledPose(object).Inverse() * point;
}

Vector2 Extents(const Camera& camera) {
    return camera.Seen().Size() * 0.5f;
}
Vector2 BoundsMin(const Camera& camera) {
    return camera.Seen().min;
}
Vector2 BoundsMax(const Camera& camera) {
    return camera.Seen().max;
}

GameObject& SwitchToPrefab(Image& image, const Prototype& prefab, Ref<GameObject> parent,
                           bool copyParentRectTransform) {
    GameObject& made = prefab.Make(parent ? parent : Ref<GameObject>(&image.Object()));
    image.SetEnabled(false);
    if (copyParentRectTransform && made.Rect()) {
        RectTransform rect = made.CopyRect();
        rect.position = {};
        rect.size = image.Object().RectSize();
        made.SetRect(rect);
    }
    return made;
}

Vector2 ViewportPointToRectTransformPoint(const Camera& camera, Vector2 viewportPoint, const GameObject& rect) {
    Vector2 point = Canvas::Around(rect)->FromScreen(camera.ViewportToScreen(viewportPoint));
    return rect.ToWorld().Inverse() * point;
}

void SnapTo(GameObject& contentPanel, const GameObject& scrollRect, const GameObject& target, Vector2 offset) {
    UI::Arrange();
    Matrix toList = scrollRect.ToWorld().Inverse();
    RectTransform rect = contentPanel.CopyRect();
    rect.position = offset + toList * contentPanel.Position().XY() - toList * target.Position().XY();
    contentPanel.SetRect(rect);
}
