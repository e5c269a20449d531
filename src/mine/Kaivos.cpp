#include "mine/Kaivos.h"

#include "core/DataControl.h"
#include "foundation/Unbuilt.h"
#include "mine/MineShopData.h"

void Kaivos::Init() {
    UNBUILT;
}

void Kaivos::CheckUnlocks(int) {
    UNBUILT;
}

void Kaivos::SaveData() {
    UNBUILT;
}

MultioreResult Kaivos::PassTimeAndGetOfflineMoney(double, double, double, bool) {
    UNBUILT;
    return {};
}

void Kaivos::SpawnGoldObjs(int) {
    UNBUILT;
}

bool Kaivos::IsFrozen() const {
    UNBUILT;
    return false;
}

bool Kaivos::IsBossLevelActive() const {
    UNBUILT;
    return false;
}

bool Kaivos::IsBossSpawned() const {
    UNBUILT;
    return false;
}

void Kaivos::DespawnBoss() {
    UNBUILT;
}

const MineShopData& Kaivos::MineShopData() const {
    return DataControl::MineShopData();
}
