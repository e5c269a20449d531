#include "engine/ui/FitContent.h"

#include <cmath>

#include "engine/data/Define.h"
#include "engine/ui/Content.h"

DEFINE_COMPONENT(FitContent)

void FitContent::Arrange() {
    if (!Object().Rect()) return;
    RectTransform rect = Object().CopyRect();
    Vector2 current = Object().RectSize(), wanted = minSize;
    float room = !width ? current.x : maxWidth > 0 ? maxWidth : 1e9f;
    for (Component* component : Object().Components()) {
        auto* content = As<Content>(component);
        if (!content || !component->Enabled()) continue;
        Vector2 size = content->ContentSize(room);
        wanted = {std::max(wanted.x, size.x), std::max(wanted.y, size.y)};
    }
    // The size counts beyond what the anchors span. Whole units keep texts from breaking for a hair's breadth.
    if (width) rect.size.x += std::ceil(wanted.x) - current.x;
    if (height) rect.size.y += std::ceil(wanted.y) - current.y;
    Object().SetRect(rect);
}
