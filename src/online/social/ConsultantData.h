#pragma once

#include <memory>

#include "engine/data/Enum.h"
#include "online/social/SocialUser.h"

class Timer;

// The player's own consultant is at home, or on the road.
ENUM(ConsultantStatus, returned, away)

// A friend's consultant who visits the player. For as long as he is there, the miners hit harder.
struct ConsultantData {
    SocialUser user;
    float damageBonus = 0;  // 0.05 is 5 %
    std::shared_ptr<Timer> timer;
};
