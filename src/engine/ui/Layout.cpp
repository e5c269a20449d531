#include "engine/ui/Layout.h"

#include <algorithm>

#include "engine/data/Define.h"
#include "engine/ui/LayoutElement.h"

DEFINE_COMPONENT(Layout)

const std::vector<GameObject*>& Layout::Members() const {
    static std::vector<GameObject*> members;
    members.clear();
    for (GameObject* child : Object().Children()) {
        if (!child->Active() || !child->Rect()) continue;
        if (skipEmpty && std::ranges::none_of(child->Children(), &GameObject::Active)) continue;
        Ref<LayoutElement> element = child->Get<LayoutElement>();
        if (!element || !element->Ignored()) members.push_back(child);
    }
    return members;
}

Vector2 Layout::AlignShare() const {
    int place = static_cast<int>(align);
    return {static_cast<float>(place % 3) * 0.5f, static_cast<float>(place / 3) * 0.5f};
}

void Layout::Place(GameObject& child, Vector2 fromTopLeft, Vector2 size, Vector2 scale) {
    RectTransform rect = child.CopyRect();
    rect.anchorMin = rect.anchorMax = {0, 1};
    rect.size = size;
    rect.position = {fromTopLeft.x + size.x * scale.x * rect.pivot.x,
                     -fromTopLeft.y - size.y * scale.y * (1 - rect.pivot.y)};
    child.SetRect(rect);
}
