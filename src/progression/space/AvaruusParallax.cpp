#include "progression/space/AvaruusParallax.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(AvaruusParallax)

void AvaruusParallax::Move() {
    RectTransform rect = Object().CopyRect();
    rect.position.y = contentTransform->CopyRect().position.y * TransformMultiplier;
    Object().SetRect(rect);
}
