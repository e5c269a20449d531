#include "mine/ResurssiWorldObj.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "foundation/Unbuilt.h"
#include "mine/Kaivos.h"

DEFINE_COMPONENT(ResurssiWorldObj)

void ResurssiWorldObj::Init(BigDouble newReward, Vector2, bool, float, bool, PoolType, const MineRewardSpawnSetup&) {
    UNBUILT;
    reward = newReward;
}

bool ResurssiWorldObj::CollectObject(bool) {
    UNBUILT;
    CollectSilently();
    return true;
}

void ResurssiWorldObj::CollectSilently() {
    UNBUILT;
    DataControl::Inventory().AddCoins(reward);
}

Vector2 ResurssiWorldObj::Position() const {
    UNBUILT;
    return {};
}
