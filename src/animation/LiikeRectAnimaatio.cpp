#include "animation/LiikeRectAnimaatio.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(LiikeRectAnimaatio)

void LiikeRectAnimaatio::Aseta(Vector2 kohta) {
    RectTransform rect = Object().CopyRect();
    rect.position = kohta;
    Object().SetRect(rect);
}

Vector2 LiikeRectAnimaatio::HaePaikka() const {
    return Object().CopyRect().position;
}
