#include "world/map/ReserveObject.h"

void ReserveObject::SetReward(const RewardHolder& rwrd) {
    reward = rwrd.maara;
    rewardType = rwrd.tyyppi;
}
