#pragma once

#include <map>

#include "foundation/objects/ObjectPool.h"
#include "foundation/objects/PoolType.h"
#include "foundation/objects/SingletonDestroy.h"

// The scene's pools: one for each kind of icon that flies to its counter, and for what the mine throws on the ground.
class Pool : public SingletonDestroy<Pool> {
public:
    // Says what each pool is filled with; at the start of the scene.
    void Init();
    // None for PoolType::None.
    ObjectPool* GetPool(PoolType type);

private:
    std::map<PoolType, ObjectPool> pools{
        {PoolType::FlameSplash, ObjectPool(120)},
        {PoolType::CoinSplash, ObjectPool(50)},
        {PoolType::DiamondSplash, ObjectPool(10)},
        {PoolType::OfficeXPSplash, ObjectPool(30)},
        {PoolType::PowerPointSplash, ObjectPool(30)},
        {PoolType::StarpowerSplash, ObjectPool(50)},
        {PoolType::CoinSplashAlternativeAnimation, ObjectPool(50)},
        {PoolType::CoinWorld, ObjectPool(50)},
        {PoolType::CoinBagWorld, ObjectPool(25)},
    };

    COMPONENT(Pool, Component)
};
