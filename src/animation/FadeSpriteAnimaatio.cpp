#include "animation/FadeSpriteAnimaatio.h"

#include "engine/data/Define.h"
#include "engine/render/SpriteRenderer.h"

DEFINE_COMPONENT(FadeSpriteAnimaatio)

void FadeSpriteAnimaatio::Init() {
    sr = Get<SpriteRenderer>();
    FadeAnimaatio::Init();
}

void FadeSpriteAnimaatio::Aseta(float opacity) {
    if (!sr) Init();
    sr->tint.a = opacity;
}
