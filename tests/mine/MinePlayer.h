#pragma once

#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "engine/objects/World.h"
#include "foundation/time/TimerControl.h"
#include "mine/Kaivos.h"
#include "tests/foundation/NewPlayer.h"

// A new player, his mine and what he owns, with nothing else of the game around them.
class MinePlayer : public NewPlayer {
protected:
    ~MinePlayer() override { World::Clear(); }

    Ref<PeliControl> pc = GameObject::Make("Game").Add<PeliControl>();
    Ref<TimerControl> timers = pc->Object().Add<TimerControl>();
    Ref<Inventory> inventory = pc->Object().Add<Inventory>();
    Ref<Kaivos> kaivos = pc->Object().Add<Kaivos>();
};
