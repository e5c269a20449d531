#include "events/EventController.h"

#include "core/SaveS.h"
#include "engine/data/Define.h"
#include "events/EventSaveKeys.h"
#include "foundation/Unbuilt.h"

DEFINE_COMPONENT(EventController)

void EventController::Init() {
    UNBUILT;
}

bool EventController::IsEventStarted() {
    return SaveS::HasKey(EventSaveKeys::INITIALIZED, SaveFolder::Event);
}

std::string EventController::DivisionID() {
    return SaveS::GetString(EventSaveKeys::DIVISION_ID, "", SaveFolder::Event);
}
