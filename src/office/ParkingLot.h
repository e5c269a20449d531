#pragma once

#include <vector>

#include "core/InitPCComponent.h"
#include "engine/data/Asset.h"
#include "engine/numbers/Geometry.h"
#include "engine/render/Sprite.h"
#include "world/people/Deck.h"

enum class GameEvent : int;

class SpriteRenderer;

// The car park beside the office. Every spot has somebody's car or none; while a timed event is on, what tells of it
// stands there instead.
class ParkingLot : public InitPCComponent {
public:
    void Init() override;
    // Chooses between cars and the event, and fills it anew.
    void CheckEventObjects();
    void FillWithCars();
    void FillWithEventObjects(GameEvent eventType);

    const std::vector<Ref<SpriteRenderer>>& Cars() const { return cars; }

private:
    void EmptyParkingLot();

    std::vector<Vector2> paikat;
    std::vector<Asset<Sprite>> autoMallit;  // they look to the left
    float todennakoisyysTyhjalle = 0.3f;    // that a spot stays empty
    Ref<GameObject> parkkiParentTr;
    FIELDS(paikat, autoMallit, todennakoisyysTyhjalle, parkkiParentTr)

    Deck mallit;  // no two alike stand side by side
    std::vector<Ref<SpriteRenderer>> cars;
    Ref<GameObject> eventObjects;
    METHODS(CheckEventObjects, FillWithCars)
    COMPONENT(ParkingLot, InitPCComponent)
};
