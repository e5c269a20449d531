#include "ui/rewards/PayOut.h"

#include <algorithm>

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "ui/rewards/CoinSplash.h"

void PayOut(const std::vector<RewardHolder>& rewards, Vector2 start) {
    if (std::ranges::any_of(rewards, &RewardHolder::IsCard)) {
        DataControl::Inventory().PackAndAddRewards(rewards, ChestType::cardChest);
    } else {
        CoinSplash::Aloita(rewards, start, -1, true);
    }
}
