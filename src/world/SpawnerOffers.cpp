#include "economy/powerups/PowerupControl.h"
#include "foundation/Unbuilt.h"
#include "shop/AdManager.h"
#include "world/Spawner.h"

// What the street offers for an advertisement: the boost guy and the briefcase.

void Spawner::SpawnBoostGuy(bool /*useSpeedWalk*/) {
    UNBUILT;
}

void Spawner::InitAdCycleResetTimer() {
    AdManager::InitAdCycle();
}

void Spawner::OnDailyEvent() {
    PowerupControl::OnDailyEvent();
}

void Spawner::SaveData() {
    UNBUILT;
}
