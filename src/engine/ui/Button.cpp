#include "engine/ui/Button.h"

#include "engine/data/Define.h"
#include "engine/input/Input.h"

DEFINE_COMPONENT(Button)

void Button::Click() {
    if (CanBeUsed()) onClick();
}

void Button::OnPress(const PointerEvent& pointer) {
    Control::OnPress(pointer);
    if (onPress) Click();
}

void Button::OnClick(const PointerEvent&) {
    if (!onPress) Click();
}

void Button::OnStroke(const Stroke& stroke) {
    if (stroke.key == Key::Enter || stroke.key == Key::Space) Click();
}
