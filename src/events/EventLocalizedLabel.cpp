#include "events/EventLocalizedLabel.h"

#include "core/PeliControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/texts/LocalizedLabel.h"

DEFINE_COMPONENT(EventLocalizedLabel)

void EventLocalizedLabel::OnStart() {
    if (!PeliControl::IsEvent) return World::DestroyNow(this);
    World::DestroyNow(Get<LocalizedLabel>());  // it would write the main game's text after this
    Get<Text>()->SetText(localizedText);
}
