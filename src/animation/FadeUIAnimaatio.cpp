#include "animation/FadeUIAnimaatio.h"

#include "engine/data/Define.h"
#include "engine/ui/Image.h"

DEFINE_COMPONENT(FadeUIAnimaatio)

void FadeUIAnimaatio::Init() {
    img = Get<Image>();
    FadeAnimaatio::Init();
}

void FadeUIAnimaatio::Aseta(float opacity) {
    if (!img) Init();
    img->SetOpacity(opacity);
}
