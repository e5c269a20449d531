#include "events/EventImage.h"

#include "core/PeliControl.h"
#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"

DEFINE_COMPONENT(EventImage)

void EventImage::OnStart() {
    if (!PeliControl::IsEvent) return;
    if (Ref<Image> image = Get<Image>(); !image) {
        Log::Error("{}: Image field is null", Object().Path());
    } else if (!eventSourceImage) {
        Log::Error("{}: Event source image is null", Object().Path());
    } else {
        image->SetSprite(eventSourceImage);
    }
}
