#include "engine/ui/LayoutElement.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(LayoutElement)

void LayoutElement::SetHeight(float newHeight) {
    if (height == newHeight) return;
    height = newHeight;
    if (Ref<GameObject> parent = Object().Parent()) parent->ContentChanged();
}
