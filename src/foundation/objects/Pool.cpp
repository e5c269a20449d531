#include "foundation/objects/Pool.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(Pool)

void Pool::Init() {
    for (PoolType icons : {PoolType::FlameSplash, PoolType::CoinSplash, PoolType::DiamondSplash,
                           PoolType::OfficeXPSplash, PoolType::PowerPointSplash, PoolType::StarpowerSplash}) {
        pools.at(icons).SetTemplate(Template<GameObject>("hud/FlyingReward"));
    }
    pools.at(PoolType::CoinSplashAlternativeAnimation).SetTemplate(Template<GameObject>("hud/FlyingCoin"));
    pools.at(PoolType::CoinWorld).SetTemplate(Template<GameObject>("mine/Coin"));
    pools.at(PoolType::CoinBagWorld).SetTemplate(Template<GameObject>("mine/MoneyBag"));
}

ObjectPool* Pool::GetPool(PoolType type) {
    auto pool = pools.find(type);
    return pool == pools.end() ? nullptr : &pool->second;
}
