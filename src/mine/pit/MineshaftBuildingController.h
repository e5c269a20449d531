#pragma once

#include "engine/data/Template.h"
#include "foundation/objects/OnlyInScene.h"
#include "progression/chests/ChestType.h"

class MineshaftWorldUI;

// The building over the mine's mouth. It grows with the tiers of the mine's upgrades, from a shed to a palace, and each
// new one comes with a chest. The mine keeps count of its level, also where there is no street to show it in.
class MineshaftBuildingController : public OnlyInScene<MineshaftBuildingController> {
public:
    // A step of the game's start-up.
    static void Init();

    static void SetTierBuildingByLevel(int level);
    // Another one that is still to come is left out.
    static void SetTierBuildingByLevelWithDelay(int level, float delay);
    // The player may have it raised, and has done so.
    static void SetTierLevelUpObjs();
    static void OnTierUpgradeClaim();
    // What a building of that level pays.
    static ChestType GetTierChestType(int tier);
    // They tell that something waits in the pit.
    static void RefreshSparklesAnim();

private:
    void RefreshSparkles();
    void ShowLevel(int level);
    void ShowNextLevel() { ShowLevel(nextLevel); }

    Ref<GameObject> objParentTr, kuoppaSaihke;
    Ref<MineshaftWorldUI> worldUI;
    FIELDS(objParentTr, kuoppaSaihke, worldUI)

    Ref<GameObject> tierBuilding;
    int tierBuildingLevel = -1, nextLevel = -1;
    COMPONENT(MineshaftBuildingController, Component)
};
