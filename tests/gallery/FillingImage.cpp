#include "tests/gallery/FillingImage.h"

#include <cmath>

#include "engine/data/Define.h"
#include "engine/objects/Time.h"
#include "engine/ui/Image.h"

DEFINE_COMPONENT(FillingImage)

void FillingImage::OnUpdate() {
    Get<Image>()->SetFill(static_cast<float>(std::fmod(Time::Now(), seconds) / seconds));
}
