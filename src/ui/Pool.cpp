#include "ui/Pool.h"

#include "engine/data/Define.h"
#include "foundation/Unbuilt.h"

DEFINE_COMPONENT(Pool)

void Pool::Init() {
    UNBUILT;
}

ObjectPool* Pool::GetPool(PoolType type) {
    auto pool = pools.find(type);
    return pool == pools.end() ? nullptr : &pool->second;
}
