#include "events/PictureInEvents.h"

#include "core/PeliControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"

DEFINE_COMPONENT(PictureInEvents)

void PictureInEvents::OnStart() {
    if (PeliControl::IsEvent) Get<Image>()->SetSprite(sprite);
}
