#include "engine/ui/ToggleGroup.h"

#include "engine/data/Define.h"
#include "engine/ui/Toggle.h"

DEFINE_COMPONENT(ToggleGroup)

Ref<Toggle> ToggleGroup::Chosen() const {
    for (const Ref<Toggle>& toggle : Object().GetAllBelow<Toggle>()) {
        if (toggle->IsOn()) return toggle;
    }
    return {};
}

void ToggleGroup::Choose(const Toggle& chosen) {
    for (const Ref<Toggle>& toggle : Object().GetAllBelow<Toggle>()) {
        if (toggle && toggle != &chosen) toggle->SetOn(false);
    }
}
