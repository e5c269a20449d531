#include "engine/ui/CanvasGroup.h"

#include "engine/data/Define.h"
#include "engine/ui/Control.h"

DEFINE_COMPONENT(CanvasGroup)

void CanvasGroup::SetInteractable(bool works) {
    if (interactable == works) return;
    interactable = works;
    for (const Ref<Control>& control : Object().GetAllBelow<Control>()) control->ShowState();
}
