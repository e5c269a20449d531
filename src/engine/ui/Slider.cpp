#include "engine/ui/Slider.h"

#include <cmath>

#include "engine/data/Define.h"
#include "engine/input/Input.h"

DEFINE_COMPONENT(Slider)

void Slider::OnCreate() {
    Control::OnCreate();
    ShowValue();
}

void Slider::SetValue(float newValue) {
    float before = value;
    SetValueSilently(newValue);
    if (value != before) onChange(value);
}

void Slider::SetValueSilently(float newValue) {
    if (whole) newValue = std::round(newValue);
    newValue = std::clamp(newValue, least, std::max(least, most));
    if (value == newValue) return;
    value = newValue;
    ShowValue();
}

void Slider::ShowValue() {
    float Vector2::*along = vertical ? &Vector2::y : &Vector2::x;
    float share = most > least ? std::clamp((value - least) / (most - least), 0.f, 1.f) : 0;
    if (knob) {
        RectTransform rect = knob->CopyRect();
        rect.anchorMin.*along = rect.anchorMax.*along = share;
        knob->SetRect(rect);
    }
    if (fill) {
        RectTransform rect = fill->CopyRect();
        rect.anchorMax.*along = share;
        fill->SetRect(rect);
    }
}

void Slider::Follow(const PointerEvent& pointer) {
    if (!CanBeUsed()) return;
    float Vector2::*along = vertical ? &Vector2::y : &Vector2::x;
    Ref<GameObject> rail = knob ? knob->Parent() : Ref<GameObject>(&Object());
    Box box = rail->LocalRect();
    float length = box.Size().*along;
    if (length <= 0) return;
    Vector2 point = rail->ToWorld().Inverse() * pointer.position;
    SetValue(least + (most - least) * std::clamp((point.*along - box.min.*along) / length, 0.f, 1.f));
}

void Slider::OnPress(const PointerEvent& pointer) {
    Control::OnPress(pointer);
    Follow(pointer);
}

bool Slider::TakesDrag(Vector2 direction) const {
    return CanBeUsed() && (std::abs(direction.y) > std::abs(direction.x)) == vertical;
}

void Slider::OnStroke(const Stroke& stroke) {
    if (!CanBeUsed()) return;
    float step = whole ? 1 : (most - least) / 20;
    if (stroke.key == (vertical ? Key::Up : Key::Right)) SetValue(value + step);
    if (stroke.key == (vertical ? Key::Down : Key::Left)) SetValue(value - step);
}
