#include "office/looks/LookPictureUI.h"

#include "engine/data/Define.h"
#include "online/social/ConsultantPreviewUI.h"

DEFINE_COMPONENT(LookPictureUI)

namespace {

// Lets that part of a picture fill what is around it.
RectTransform Enlarged(const Box& part) {
    const Vector2 size = part.Size();
    return {.anchorMin = -part.min / size, .anchorMax = (Vector2{1, 1} - part.min) / size, .size = {}};
}

}  // namespace

void LookPictureUI::Nayta(const Look& look) {
    if (konsultti) {
        konsultti->SetCustomizations(look.konsultti);
        if (lahikuva) konsultti->Object().SetRect(Enlarged(look.lahikuva));
        return;
    }
    kuva->SetSprite(look.kuva);
    kuva->Object().SetScale(look.scale);
    kuva->tint = look.lock.empty() ? Color{} : lukitunKuvanVari;
}
