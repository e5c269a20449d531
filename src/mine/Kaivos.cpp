#include "mine/Kaivos.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "foundation/Unbuilt.h"
#include "mine/LevelContent.h"
#include "mine/MineShopData.h"
#include "mine/MineValues.h"
#include "mine/OresData.h"

Kaivos::Kaivos() : mineValues(std::make_unique<MineValues>()), tierLvl(std::make_shared<LevelContent>(54, 1)) {}

Kaivos::~Kaivos() = default;

bool Kaivos::IsMaxLevel() const {
    UNBUILT;
    return false;
}

bool Kaivos::IsSpecialLevel() const {
    return IsSpecialLevel(DataControl::PC().MineLevel());
}

bool Kaivos::IsSpecialLevel(int ofLevel) const {
    UNBUILT;
    return DataControl::OresData().specialLevelData.IsSpecialLevel(ofLevel);
}

bool Kaivos::IsLevelOnPreviousPlanet(int) const {
    UNBUILT;
    return false;
}

bool Kaivos::ProfitPowerupPaalla() const {
    UNBUILT;
    return false;
}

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
