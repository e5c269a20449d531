#include "ui/CoinSplash.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"

void CoinSplash::Aloita(const RewardHolder& reward, Vector2) {
    UNBUILT;
    DataControl::Inventory().AddReward(reward);
}
