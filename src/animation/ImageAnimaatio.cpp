#include "animation/ImageAnimaatio.h"

#include "engine/data/Define.h"
#include "engine/ui/Image.h"

DEFINE_COMPONENT(ImageAnimaatio)

void ImageAnimaatio::Init() {
    img = Get<Image>();
    KuvaAnimaatio::Init();
}

void ImageAnimaatio::Aseta(Asset<Sprite> sprite) {
    if (!img) Init();
    img->SetSprite(sprite);
}
