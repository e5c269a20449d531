#include "engine/ui/LayoutElement.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(LayoutElement)

void LayoutElement::SetMinimum(Vector2 least) {
    Set(minWidth, least.x);
    Set(minHeight, least.y);
}

void LayoutElement::SetFlexible(Vector2 parts) {
    Set(flexWidth, parts.x);
    Set(flexHeight, parts.y);
}
