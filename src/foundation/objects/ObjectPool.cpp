#include "foundation/objects/ObjectPool.h"

#include <algorithm>

#include "engine/app/Log.h"
#include "engine/objects/World.h"
#include "foundation/lists/Lists.h"

GameObject& ObjectPool::Take() {
    // Some may have been destroyed with what they lay below.
    std::erase(idle, nullptr);
    if (idle.empty()) return *prefab.Make();
    GameObject& object = *idle.back();
    idle.pop_back();
    object.SetActive(true);
    return object;
}

void ObjectPool::Return(GameObject& object) {
    if (Contains(idle, &object)) {
        Log::Error("{} is back in its pool already", object.Path());
        return;
    }
    object.SetActive(false);
    if (IdleCount() < mostIdle) {
        idle.push_back(&object);
    } else {
        World::Destroy(&object);
    }
}
