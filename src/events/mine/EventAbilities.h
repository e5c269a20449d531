#pragma once

#include <vector>

#include "engine/objects/Event.h"
#include "engine/objects/Ref.h"
#include "events/mine/Ability.h"
#include "events/mine/AbilityEarthquake.h"
#include "events/mine/AbilityExplosivePickaxes.h"
#include "events/mine/AbilityFreePurchases.h"
#include "events/mine/AbilityRandomMinerDmg.h"

class Entity;

// What the player of an event can call for a while: an ability works for its time, and cools down before it can be
// called again. The mine reads here what those at work change. UpgradeControl holds them, and lets the rest of the game
// in.
class EventAbilities {
public:
    // They end with their owner.
    explicit EventAbilities(const Ref<Entity>& owner) : owner(owner) {}

    // Does nothing but a warning if it is at work already or cools down.
    void Start(AbilityType type);
    bool IsActive(AbilityType type) const;
    bool IsCoolingDown(AbilityType type) const;
    static bool IsUnlocked(AbilityType type);
    bool IsAnyReady() const;
    // Of a new ore to be one that an ability brought.
    static float OreChance();

    // Only in an event.
    void Save() const;
    void Load();

    std::vector<Ability> active, cooling;
    Event<AbilityType, bool> OnActiveChange;
    Event<AbilityType> OnStateChange;

    float oreMultiplier = 1;
    float minerSpeed = 1;
    float pickaxeLoadSpeed = 1;
    float goldDroneRate = 1;
    AbilityFreePurchases freePurchases;
    AbilityEarthquake earthquake;
    AbilityRandomMinerDmg randomMiner;
    AbilityExplosivePickaxes explosivePickaxes;

private:
    void Set(AbilityType type, bool isActive);
    void OnFinish(AbilityType type);
    void CoolDown(AbilityType type, double seconds);
    void OnCooldownFinish(AbilityType type);

    Ref<Entity> owner;
};
