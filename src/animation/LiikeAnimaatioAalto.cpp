#include "animation/LiikeAnimaatioAalto.h"

#include "engine/data/Define.h"
#include "engine/objects/Time.h"

DEFINE_COMPONENT(LiikeAnimaatioAalto)

void LiikeAnimaatioAalto::Aseta(Vector2 kohta) {
    if (!IsInited()) return;
    sinMuutos += aaltoNopeusY * Time::Delta();
    LiikeAnimaatio::Aseta({kohta.x, kohta.y + amplitudi * std::sin(sinMuutos)});
}
