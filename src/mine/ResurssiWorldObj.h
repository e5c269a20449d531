#pragma once

#include "engine/objects/Component.h"
#include "mine/IMineCollectable.h"
#include "mine/MineRewardSpawnSetup.h"
#include "ui/PoolType.h"

// A coin or a bag of coins that a mined ore has thrown out. It lands, waits to be tapped, and pays by itself when
// nobody does.
class ResurssiWorldObj : public Component, public IMineCollectable {
public:
    // It falls to the ground before the ore, or with `etupaikkaLoppuPos` off close to where it started.
    void Init(BigDouble reward, Vector2 startPos, bool etupaikkaLoppuPos, float powerupProfitMultiplier,
              bool isFromAbilityOre, PoolType poolType, const MineRewardSpawnSetup& spawnSetup);

    bool CollectObject(bool isPlayerInput) override;
    void CollectSilently() override;
    Vector2 Position() const override;

private:
    BigDouble reward;
    COMPONENT(ResurssiWorldObj, Component)
};
