#pragma once

#include "engine/numbers/Geometry.h"

// What lies in the mine until the player takes it: coins, money bags, and an event's gold bars.
class IMineCollectable {
public:
    virtual ~IMineCollectable() = default;

    // Hands over what it holds, and ends.
    virtual void CollectObject(bool isPlayerInput) = 0;
    // The same without a sight or sound, for when the player leaves. Says no if it waits for him instead.
    virtual bool CollectSilently() = 0;
    virtual Vector2 Position() const = 0;
};
