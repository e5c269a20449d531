#include "events/launch/EventLoadingUI.h"

#include "animation/Animaatio.h"
#include "animation/AnimaatioControl.h"
#include "core/DataControl.h"
#include "engine/data/Define.h"
#include "engine/data/Template.h"
#include "engine/render/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "events/EventData.h"
#include "events/EventsData.h"
#include "events/GameEvent.h"

DEFINE_COMPONENT(EventLoadingUI)

void EventLoadingUI::Avaa(GameEvent event) {
    if (!HasInstance()) World::KeepAcrossScenes(Template<EventLoadingUI>("events/Curtain").Make()->Object());
    Instance()->Init(event);
}

void EventLoadingUI::LatausValmis() {
    if (!HasInstance()) return;
    // The scene that moved it is gone.
    AnimaatioControl::Instance()->AddAnim(*Instance()->fade);
    Instance()->fade->AloitaAlusta();
}

void EventLoadingUI::Init(GameEvent event) {
    const EventData* data = DataControl::EventsData().GetEventData(event);
    if (!data) {
        Log::Error("Event data not found for {}", EnumName(event));
        return;
    }
    image->SetSprite(data->mainInfo.launchSprite);
    // As wide as the screen, also on a tablet.
    const float width = Camera::GameArea().Size().x / Canvas::Scale();
    const float scale = std::max(width / image->Object().RectSize().x, 1.0f);
    image->Object().SetScale({scale, scale});
    above->tint = data->mainInfo.launchSky;
    below->tint = data->mainInfo.launchGround;
}
