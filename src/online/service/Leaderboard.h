#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/routines/Task.h"
#include "online/social/SocialUser.h"

class CloudAccount;

// Where a player stands among others.
struct LeaderboardRow {
    int place = 0;  // whoever was the first to have a score stands before others who have it; 0 if nobody knows
    std::string name;
    std::int64_t score = 0;
    ConsultantLook look;
    bool isOwn = false;
};

// The best ones, and those around the player, from the first place down.
using Leaderboard = std::vector<LeaderboardRow>;

// None if the cloud can't be reached.
Task<std::optional<Leaderboard>> FetchLeaderboard(std::shared_ptr<CloudAccount> account, std::string name);
