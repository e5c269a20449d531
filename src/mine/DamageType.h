#pragma once

#include "engine/data/Enum.h"

// What a hit on the ore or the boss comes from.
ENUM(DamageType, AutoMiner = 1, Tap, AutoTap, Explosive, Drill, Cheat = 42)

inline bool IsTap(DamageType source) {
    return source == DamageType::Tap || source == DamageType::AutoTap;
}
