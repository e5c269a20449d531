#include "core/GameStats.h"

#include <numeric>

#include "core/DataControl.h"
#include "events/GameEvent.h"
#include "mine/data/OresData.h"
#include "tasks/stats/StatsData.h"

DEFINE_RECORD(GameStats)

namespace {

int CountFound(const std::vector<int>& amounts) {
    return static_cast<int>(std::count_if(amounts.begin(), amounts.end(), [](int amount) { return amount > 0; }));
}

}  // namespace

int GameStats::EriOrejaMainattu() const {
    return CountFound(resurssitMined);
}
int GameStats::EriArtifactejaMainattu() const {
    return CountFound(artifactsMined);
}
int GameStats::EriPlaneettojaVierailtu() const {
    return CountFound(planeettojaVierailtu);
}
std::int64_t GameStats::TotalOresMined() const {
    return std::accumulate(resurssitMined.begin(), resurssitMined.end(), std::int64_t(0));
}

int GameStats::UusiaOrejaLunastamatta() const {
    return UusiaOrejaLunastamatta(DataControl::OresData());
}

int GameStats::UusiaOrejaLunastamatta(const OresData& ofMine) const {
    int count = 0;
    // Behind them are those that the mine brings no more.
    const std::size_t ores = std::min(ofMine.ores.size(), resurssitMined.size());
    for (std::size_t ore = 0; ore < ores; ++ore) {
        bool claimed = ore < palkintojaLunastettu.size() && palkintojaLunastettu[ore] != 0;
        if (resurssitMined[ore] > 0 && !claimed) ++count;
    }
    return count;
}

int GameStats::StarsCollected() const {
    int stars = std::accumulate(acPalkintojaLunastettu.begin(), acPalkintojaLunastettu.end(), 0);
    for (const auto& [event, type, claimed] : eventAchievementsClaimed) stars += claimed;
    return stars;
}

int GameStats::TotalStars() const {
    return DataControl::StatsData().HaeTotalTahtienMaara();
}

int GameStats::ClaimedAchievements(const StatData& data) const {
    if (data.IsEventAchievement()) {
        for (const auto& [event, type, stars] : eventAchievementsClaimed)
            if (event == data.eventType && type == data.tyyppi) return std::max(stars, 0);
        return 0;
    }
    std::size_t type = static_cast<std::size_t>(data.tyyppi);
    return type < acPalkintojaLunastettu.size() ? std::max(acPalkintojaLunastettu[type], 0) : 0;
}
