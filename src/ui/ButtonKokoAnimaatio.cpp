#include "ui/ButtonKokoAnimaatio.h"

#include "engine/data/Define.h"
#include "engine/ui/Control.h"

DEFINE_COMPONENT(ButtonKokoAnimaatio)

void ButtonKokoAnimaatio::OnCreate() {
    if (!rTr) rTr = &Object();
    normaaliarvo = rTr->Scale();
}

void ButtonKokoAnimaatio::OnPress(const PointerEvent&) {
    Ref<Control> control = Get<Control>();
    if (!control || control->CanBeUsed()) rTr->SetScale(normaaliarvo * (1 - suhteellinenPienennys));
}

void ButtonKokoAnimaatio::OnRelease(const PointerEvent&) {
    rTr->SetScale(normaaliarvo);
}
