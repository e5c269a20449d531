#pragma once

#include <cstdint>
#include <map>
#include <tuple>
#include <vector>

#include "core/StatType.h"
#include "core/save/ISaveFile.h"
#include "engine/numbers/BigDouble.h"
#include "shop/ads/AdType.h"

enum class GameEvent : int;

struct OresData;
struct StatData;

// What the player has done since the first day: the file "Stats", one for the main game and one for an event. Whoever
// sees something happen counts it here. Once its game has started, each list has a number for every thing of its kind,
// and room for more.
class GameStats : public ISaveFile {
public:
    // Ores, and whatever else comes out of the mine.
    std::vector<int> resurssitMined;
    std::vector<int> palkintojaLunastettu;  // 1 once the reward for discovering that ore was claimed
    std::vector<int> artifactsMined;
    std::vector<int> artifactsPalkintojaLunastettu;
    std::vector<int> specialOresMined;
    std::vector<int> planeettojaVierailtu;    // by kind of planet
    std::vector<int> acPalkintojaLunastettu;  // stars claimed, by StatType

    int mainTasksCompleted = 0;
    int questsCompleted = 0;
    int ordersCompleted = 0;
    int vipCompleted = 0;  // rewards from the map's reserves
    int powerupBalloons = 0;
    int dronesCollected = 0;
    int oretaps = 0;
    int diamondsSpent = 0;
    int karttaLevelUps = 0;
    int chestsOpened = 0;
    int maxTierReached = 1;
    int maxLevelReached = 1;
    int ohikulkijoidenKeratyt = 0;  // things collected in the street
    int maxPrestige = 0;
    int movedToNextPlanetXTimes = 0;  // to the next galaxy too
    int maxGalaxy = 0;
    BigDouble galaxyBrainsEarned;
    double autopelinEnnatys = 0;
    int explosivesUsed = 0;
    int blocksDestroyedWithExplosives = 0;
    int easyContractsCompleted = 0;
    int mediumContractsCompleted = 0;
    int hardContractsCompleted = 0;
    double workersRecruited = 0;

    std::map<AdType, int> adsWatched;
    std::map<GameEvent, int> maxKeysEarnedInEvent;
    std::map<GameEvent, int> bestFinishInEvent;                                  // the first place is 1
    std::vector<std::tuple<GameEvent, StatType, int>> eventAchievementsClaimed;  // with the stars claimed

    FIELDS(resurssitMined, palkintojaLunastettu, artifactsMined, artifactsPalkintojaLunastettu, specialOresMined,
           planeettojaVierailtu, acPalkintojaLunastettu, mainTasksCompleted, questsCompleted, ordersCompleted,
           vipCompleted, powerupBalloons, dronesCollected, oretaps, diamondsSpent, karttaLevelUps, chestsOpened,
           maxTierReached, maxLevelReached, ohikulkijoidenKeratyt, maxPrestige, movedToNextPlanetXTimes, maxGalaxy,
           galaxyBrainsEarned, autopelinEnnatys, explosivesUsed, blocksDestroyedWithExplosives, easyContractsCompleted,
           mediumContractsCompleted, hardContractsCompleted, workersRecruited, adsWatched, maxKeysEarnedInEvent,
           bestFinishInEvent, eventAchievementsClaimed)
    RECORD(GameStats, ISaveFile)

    int TotalContractsCompleted() const {
        return easyContractsCompleted + mediumContractsCompleted + hardContractsCompleted;
    }
    // How many different ones.
    int EriOrejaMainattu() const;
    int EriArtifactejaMainattu() const;
    int EriPlaneettojaVierailtu() const;
    std::int64_t TotalOresMined() const;
    // Ores that were found, but whose reward still waits.
    int UusiaOrejaLunastamatta() const;
    // The same for a mine that isn't played.
    int UusiaOrejaLunastamatta(const OresData& ofMine) const;
    int MaxPlanetReached() const { return maxPrestige + 1; }

    // Stars are given for achievements: those claimed, and all there are.
    int StarsCollected() const;
    int TotalStars() const;
    int ClaimedAchievements(const StatData& data) const;
};
