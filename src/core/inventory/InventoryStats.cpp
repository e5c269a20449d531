// What the stats window tells, and achievements are given for.

#include "core/GameStats.h"
#include "core/TimeDateHandler.h"
#include "core/inventory/Inventory.h"
#include "engine/app/Log.h"
#include "events/GameEvent.h"
#include "tasks/stats/StatsData.h"

namespace {

constexpr int NO_FINISH = 999999;

int OfEvent(const std::map<GameEvent, int>& amounts, GameEvent event, int none) {
    auto amount = amounts.find(event);
    return event == GameEvent::None || amount == amounts.end() ? none : amount->second;
}

}  // namespace

BigDouble Inventory::GetStat(const StatData& statData) const {
    return GetStat(statData.tyyppi, statData.IsEventAchievement() ? statData.eventType : GameEvent::None);
}

BigDouble Inventory::GetStat(StatType statsNimi, GameEvent eventType) const {
    const GameStats& stats = Stats();
    switch (statsNimi) {
        case StatType::coinsEarned:
            return coinsEarned;
        case StatType::totalOresMined:
            return static_cast<double>(stats.TotalOresMined());
        case StatType::tasksCompleted:
            return stats.mainTasksCompleted;
        case StatType::powerupBalloons:
            return stats.powerupBalloons;
        case StatType::oreTaps:
            return stats.oretaps;
        case StatType::timePlayed:
            return TimeDateHandler::Instance()->TotalPlayTime();
        case StatType::daysSinceStarted:
            return TimeDateHandler::DaysSinceStarted();
        case StatType::maxTier:
            return stats.maxTierReached;
        case StatType::maxLevelReached:
            return stats.maxLevelReached;
        case StatType::ohikulkijoidenKeratyt:
            return stats.ohikulkijoidenKeratyt;
        case StatType::uniqueOresFound:
            return stats.EriOrejaMainattu();
        case StatType::maxPlanet:
            return stats.MaxPlanetReached();
        case StatType::autopelinEnnatys:
            return stats.autopelinEnnatys;
        case StatType::dronesCollected:
            return stats.dronesCollected;
        case StatType::vipCompleted:
            return stats.vipCompleted;
        case StatType::ordersCompleted:
            return stats.ordersCompleted;
        case StatType::chestsOpened:
            return stats.chestsOpened;
        case StatType::explosivesUsed:
            return stats.explosivesUsed;
        case StatType::maxGalaxy:
            return stats.maxGalaxy;
        case StatType::moveToNextPlanet:
            return stats.movedToNextPlanetXTimes;
        case StatType::workersRecruited:
            return stats.workersRecruited;
        case StatType::contractsCompleted:
            return stats.TotalContractsCompleted();
        case StatType::diamondsSpent:
            return stats.diamondsSpent;
        case StatType::galaxyBrainsEarned:
            return stats.galaxyBrainsEarned;
        case StatType::vipPassQuestsCompleted:
            return stats.questsCompleted;
        case StatType::maxKeysEarnedInEvent:
            return OfEvent(stats.maxKeysEarnedInEvent, eventType, 0);
        case StatType::bestFinishInEvent:
            return OfEvent(stats.bestFinishInEvent, eventType, NO_FINISH);
        case StatType::starsCollected:
            return stats.StarsCollected();
    }
    Log::Error("Ei olla toteutettu nimella: {} statsia!", static_cast<int>(statsNimi));
    return 0;
}
