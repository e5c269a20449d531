#pragma once

#include "core/inventory/RewardHolder.h"
#include "engine/data/Enum.h"
#include "engine/numbers/BigDouble.h"
#include "world/map/KarttaObjekti.h"

ENUM(ReserveState, locked, unlocked, active, claimReward)

// What the map remembers of a reserve: how far it has come, and what it will pay. ReserveWorldObj is what the player
// sees of it.
class ReserveObject : public KarttaObjekti {
public:
    explicit ReserveObject(int kategoria)
        : KarttaObjekti(KarttaObjTyyppi::ReserveObject, {3.5f, 3.5f}), kategoria(kategoria) {}

    int kategoria;  // the industry that it belongs to
    ReserveState tila = ReserveState::locked;
    double aikaaJaljella = 0;  // seconds, while it is active
    BigDouble reward;
    RewardType rewardType = RewardType::coins;

    RewardHolder GetReward() const { return {rewardType, reward}; }
    void SetReward(const RewardHolder& rwrd);
};
