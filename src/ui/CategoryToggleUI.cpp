#include "ui/CategoryToggleUI.h"

#include "engine/data/Define.h"
#include "engine/ui/Toggle.h"

DEFINE_COMPONENT(CategoryToggleUI)

void CategoryToggleUI::SelectCategory(int i) {
    for (const Ref<Toggle>& tab : Object().GetAllBelow<Toggle>()) tab->SetOnSilently(i-- == 0);
}
