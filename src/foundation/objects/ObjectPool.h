#pragma once

#include <vector>

#include "engine/data/Template.h"

// Objects of one kind that come by the dozen and live for a second: those that are done wait here, hidden, to be used
// again.
class ObjectPool {
public:
    // Those that come back while that many are waiting are destroyed.
    explicit ObjectPool(int mostIdle) : mostIdle(mostIdle) {}

    // What it makes where none is waiting.
    void SetTemplate(Template<GameObject> newPrefab) { prefab = std::move(newPrefab); }
    GameObject& Take();
    void Return(GameObject& object);
    int IdleCount() const { return static_cast<int>(idle.size()); }

private:
    Template<GameObject> prefab;
    int mostIdle;
    std::vector<Ref<GameObject>> idle;
};
