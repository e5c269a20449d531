#include "mine/pit/MineshaftBuildingController.h"

#include <algorithm>
#include <utility>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "foundation/lists/Lists.h"
#include "mine/Kaivos.h"
#include "mine/data/MineData.h"
#include "mine/pit/MineshaftWorldUI.h"

DEFINE_COMPONENT(MineshaftBuildingController)

void MineshaftBuildingController::Init() {
    Ref<MineshaftBuildingController> building = Instance();
    if (!building) return;
    DataControl::Kaivos().OnLevelsUp.Add(building.Get(), &MineshaftBuildingController::RefreshSparkles);
    // Flames may thaw a level whose reward waits.
    DataControl::Inventory().OnLampotilaMuuttunut.Add(building.Get(), &MineshaftBuildingController::RefreshSparkles);
    building->RefreshSparkles();
}

void MineshaftBuildingController::RefreshSparklesAnim() {
    if (Ref<MineshaftBuildingController> building = Instance()) building->RefreshSparkles();
}

void MineshaftBuildingController::RefreshSparkles() {
    kuoppaSaihke->SetActive(DataControl::Kaivos().AnyUnclaimedReward());
}

// -- the building --

void MineshaftBuildingController::SetTierBuildingByLevel(int level) {
    if (Ref<MineshaftBuildingController> building = Instance()) building->ShowLevel(level);
}

void MineshaftBuildingController::SetTierBuildingByLevelWithDelay(int level, float delay) {
    Ref<MineshaftBuildingController> building = Instance();
    if (!building) return;
    building->nextLevel = level;
    building->CancelCall(&MineshaftBuildingController::ShowNextLevel);
    building->CallLater(&MineshaftBuildingController::ShowNextLevel, delay);
}

void MineshaftBuildingController::ShowLevel(int level) {
    if (PeliControl::IsEvent) return;  // its world has a shaft of its own
    const auto& models = DataControl::MineData().tierBuildingData->levelObjs;
    const int last = static_cast<int>(models.size()) - 1;
    const int before = std::min(std::exchange(tierBuildingLevel, level), last);
    if (std::min(level, last) == before) return;
    if (tierBuilding) World::Destroy(tierBuilding);
    tierBuilding = GetSafe(models, level).Make(objParentTr);
}

// -- its next level --

void MineshaftBuildingController::SetTierLevelUpObjs() {
    Ref<MineshaftBuildingController> building = Instance();
    if (!building) return;
    building->worldUI->buildingUpgradeObjs->SetActive(true);
    building->worldUI->SetBuildingRewardChest(GetTierChestType(DataControl::Kaivos().mineshaftBuildingLvl + 1));
}

void MineshaftBuildingController::OnTierUpgradeClaim() {
    if (Ref<MineshaftBuildingController> building = Instance()) {
        building->worldUI->buildingUpgradeObjs->SetActive(false);
    }
}

ChestType MineshaftBuildingController::GetTierChestType(int tier) {
    if (tier <= 3) return ChestType::woodenTierUpgrade;
    return tier == 4 ? ChestType::ironTierUpgrade : ChestType::silverTierUpgrade;
}
