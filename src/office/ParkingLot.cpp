#include "office/ParkingLot.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/SharedSaveData.h"
#include "engine/data/Define.h"
#include "engine/render/SpriteRenderer.h"
#include "events/EventController.h"
#include "events/EventData.h"
#include "events/EventsData.h"
#include "events/GameEvent.h"
#include "foundation/lists/RandomPicks.h"
#include "foundation/objects/SceneObjects.h"
#include "mine/Kaivos.h"
#include "office/InfoScreenWorldUI.h"
#include "office/Toimisto.h"
#include "progression/UnlockPoints.h"

DEFINE_COMPONENT(ParkingLot)

void ParkingLot::Init() {
    DataControl::Kaivos().OnGameEventsUnlocked.Add(this, &ParkingLot::CheckEventObjects);
    DataControl::PC().OnNewEventActive.Add(this, &ParkingLot::CheckEventObjects);
    DataControl::PC().OnEventEnd.Add(this, &ParkingLot::CheckEventObjects);
    CheckEventObjects();
}

void ParkingLot::CheckEventObjects() {
    const GameEvent active = DataControl::SharedSave()->activeEvent;
    if (active != GameEvent::None && DataControl::UnlockPoints().gameEvents.IsUnlocked()) {
        FillWithEventObjects(active);
    } else {
        FillWithCars();
    }
}

void ParkingLot::FillWithCars() {
    EmptyParkingLot();
    for (const Vector2 spot : paikat) {
        if (BoolFromChance(todennakoisyysTyhjalle)) continue;
        GameObject& object = GameObject::Make("Car", parkkiParentTr);
        object.SetLocalPosition(spot);
        if (spot.x < 0) object.SetScale({-1, 1});
        Ref<SpriteRenderer> car = object.Add<SpriteRenderer>();
        car->SetSprite(autoMallit.at(mallit.Deal(static_cast<int>(autoMallit.size()))));
        // Lower ones stand before the others, as everything in the street.
        car->order = static_cast<int>(-50 * (90 + object.Position().y));
        cars.push_back(car);
    }
    Toimisto::Instance()->statsTauluUI->SetEventObjs(false);
}

void ParkingLot::FillWithEventObjects(GameEvent eventType) {
    EmptyParkingLot();
    if (const EventData* event = DataControl::EventsData().GetEventData(eventType)) {
        eventObjects = event->mainInfo.parkingLotObjects.Make(&Object());
    }
    // Who has been there needs no news of it.
    if (EventController::IsEventStarted()) return Toimisto::Instance()->statsTauluUI->SetEventObjs(false);
    Toimisto::Instance()->statsTauluUI->SetEventTexts(eventType);
}

void ParkingLot::EmptyParkingLot() {
    DestroyAndClear(cars);
    if (eventObjects) World::Destroy(eventObjects);
}
