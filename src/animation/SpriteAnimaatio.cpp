#include "animation/SpriteAnimaatio.h"

#include "engine/data/Define.h"
#include "engine/render/SpriteRenderer.h"

DEFINE_COMPONENT(SpriteAnimaatio)

void SpriteAnimaatio::Init() {
    sr = Get<SpriteRenderer>();
    KuvaAnimaatio::Init();
}

void SpriteAnimaatio::Aseta(Asset<Sprite> sprite) {
    if (!sr) Init();
    sr->SetSprite(sprite);
}
