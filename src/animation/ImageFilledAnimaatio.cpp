#include "animation/ImageFilledAnimaatio.h"

#include "engine/data/Define.h"
#include "engine/ui/Image.h"

DEFINE_COMPONENT(ImageFilledAnimaatio)

void ImageFilledAnimaatio::Init() {
    img = Get<Image>();
    ArvoAnimaatio::Init();
}

void ImageFilledAnimaatio::Aseta(float pr) {
    if (!img) Init();
    img->SetFill(pr);
}
