#pragma once

class GameObject;
struct OreData;
struct StatData;

// What the player can claim for what he has done: a star with some diamonds for each mark that a statistic passes, and
// a few more for each ore that he mines for the first time.
namespace Achievements {

// The marks passed by now, claimed or not.
int ReachedStars(const StatData& stat);
int UnclaimedStars(const StatData& stat);
// Claims the next star, and says how many diamonds it pays. The caller gives them, by GiveDiamonds.
int ClaimStar(const StatData& stat);

bool IsOreClaimable(const OreData& ore);
int ClaimOre(const OreData& ore);

// They fly from there to the player's.
void GiveDiamonds(int diamonds, const GameObject& from);

// Statistics with something to claim, and those and ores.
int UnclaimedStatistics();
int UnclaimedCount();

}  // namespace Achievements
