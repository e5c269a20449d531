#include "tasks/stats/Achievements.h"

#include <algorithm>

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/inventory/Inventory.h"
#include "events/GameEvent.h"
#include "foundation/lists/Lists.h"
#include "mine/data/OreData.h"
#include "sound/MusicManager.h"
#include "tasks/TaskController.h"
#include "tasks/stats/StatsData.h"
#include "ui/rewards/CoinSplash.h"

template Asset<StatsData> LoadAsset(const std::string& name);

namespace {

// The lists of what was claimed are as long as the player has come.
int& CountAt(std::vector<int>& counts, int place) {
    if (!ContainsIndex(counts, place)) counts.resize(place + 1);
    return counts[place];
}

// How many stars of a statistic are claimed. Each event has its own.
int& ClaimedStars(GameStats& stats, const StatData& stat) {
    if (!stat.IsEventAchievement()) return CountAt(stats.acPalkintojaLunastettu, static_cast<int>(stat.tyyppi));
    for (auto& [event, type, stars] : stats.eventAchievementsClaimed) {
        if (event == stat.eventType && type == stat.tyyppi) return stars;
    }
    return std::get<int>(stats.eventAchievementsClaimed.emplace_back(stat.eventType, stat.tyyppi, 0));
}

}  // namespace

int Achievements::ReachedStars(const StatData& stat) {
    const BigDouble points = DataControl::Inventory().GetStat(stat);
    int stars = 0;
    while (stat.IsLevelAchieved(stars, points)) ++stars;
    return stars;
}

int Achievements::UnclaimedStars(const StatData& stat) {
    return std::max(ReachedStars(stat) - Inventory::Stats().ClaimedAchievements(stat), 0);
}

int Achievements::ClaimStar(const StatData& stat) {
    if (UnclaimedStars(stat) == 0) return 0;
    GameStats& stats = Inventory::Stats();
    const int star = ClaimedStars(stats, stat)++;
    TaskController::Instance()->TaskPiste(TaskTyyppi::starsCollected, stats.StarsCollected(), true);
    return GetSafe(DataControl::StatsData().starRewards, star);
}

bool Achievements::IsOreClaimable(const OreData& ore) {
    const std::vector<int>& claimed = Inventory::Stats().palkintojaLunastettu;
    return ore.OreType() == OreType::normal && ore.TotalMined() > 0 &&
           !(ContainsIndex(claimed, ore.Ind()) && claimed[ore.Ind()] > 0);
}

int Achievements::ClaimOre(const OreData& ore) {
    if (!IsOreClaimable(ore)) return 0;
    ++CountAt(Inventory::Stats().palkintojaLunastettu, ore.Ind());
    return DataControl::StatsData().orebookDiamondReward;
}

void Achievements::GiveDiamonds(int diamonds, const GameObject& from) {
    if (diamonds <= 0) return;
    CoinSplash::Aloita(RewardHolder(RewardType::diamonds, diamonds), CoinSplash::PlaceOf(from));
    MusicManager::PlaySoundNow("Reward1");
}

int Achievements::UnclaimedStatistics() {
    return static_cast<int>(std::ranges::count_if(DataControl::StatsData().data,
                                                  [](const StatData& stat) { return UnclaimedStars(stat) > 0; }));
}

int Achievements::UnclaimedCount() {
    return UnclaimedStatistics() + Inventory::Stats().UusiaOrejaLunastamatta();
}
