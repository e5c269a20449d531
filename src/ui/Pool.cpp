#include "ui/Pool.h"

#include "engine/data/Define.h"
#include "foundation/Unbuilt.h"

DEFINE_COMPONENT(Pool)

void Pool::Init() {
    pools.at(PoolType::CoinWorld).SetTemplate(Template<GameObject>("mine/Coin"));
    pools.at(PoolType::CoinBagWorld).SetTemplate(Template<GameObject>("mine/MoneyBag"));
}

ObjectPool* Pool::GetPool(PoolType type) {
    auto pool = pools.find(type);
    return pool == pools.end() ? nullptr : &pool->second;
}
