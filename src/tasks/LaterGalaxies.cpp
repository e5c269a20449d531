#include "tasks/LaterGalaxies.h"

#include <fmt/format.h>

#include <string>

#include "core/DataControl.h"
#include "foundation/lists/Lists.h"
#include "progression/PrestigeAliakset.h"

namespace {

// Writes tasks down in their order, as they come up on the way.
class Road {
public:
    explicit Road(const LaterGalaxies& rules) : rules(rules) {}

    int galaxy = 0, planet = 0;
    std::vector<TaskData> tasks;

    void Ask(TaskData task, const std::string& ID, const std::vector<RewardHolder>& rewards = {}) {
        task.ID = fmt::format("{}-{} {}", galaxy, planet, ID);
        task.eiVanhoillePelaajille = true;
        task.rewards = rewards;
        if (rewards.empty()) task.rewards.push_back(rules.smallRewards.at(rewardsGiven++ % rules.smallRewards.size()));
        tasks.push_back(task);
    }
    void AskToReach(TaskTyyppi what, int target, const std::string& ID, const std::vector<RewardHolder>& rewards = {}) {
        TaskData task;
        task.tyyppi = what;
        task.targetPisteet = target;
        Ask(task, ID, rewards);
    }
    void AskForLevel(int level, const std::vector<RewardHolder>& rewards = {}) {
        AskToReach(TaskTyyppi::levelUpMine, level, fmt::format("level {}", level), rewards);
    }
    void AskForSomethingSmall(int level) {
        const TaskData& task = rules.small.at(smallAsked++ % rules.small.size());
        Ask(task, fmt::format("{} at level {}", task.ID, level));
    }

private:
    const LaterGalaxies& rules;
    std::size_t smallAsked = 0, rewardsGiven = 0;
};

}  // namespace

std::vector<TaskData> LaterGalaxies::Tasks() const {
    Road road(*this);
    if (!from) return road.tasks;
    const std::vector<PrestigeAlias>& planets = DataControl::PrestigeAliakset().aliakset;
    const std::vector<GalaxyAlias>& galaxies = DataControl::PrestigeAliakset().galaxies;
    const int galaxyCount = static_cast<int>(galaxies.size()), planetCount = static_cast<int>(planets.size());
    for (road.galaxy = from; road.galaxy <= galaxyCount; ++road.galaxy) {
        const int known = galaxies[road.galaxy - 1].unlockPoint.planet;
        const bool isLast = road.galaxy == galaxyCount;
        const ProgressPointSimplified end =
            isLast ? ProgressPointSimplified{planets.back().maxLevel, planetCount} : galaxies[road.galaxy].unlockPoint;
        for (int& planet = road.planet = 2; planet <= end.planet; ++planet) {
            const int begin = planets.at(planet - 2).maxLevel;
            if (planet <= known) {
                const KnownPlanets& rules = RowFor(knownPlanets, &KnownPlanets::toPlanet, planet);
                if (rules.stretch) {
                    for (int level = begin % rules.stretch + rules.stretch; level < begin; level += rules.stretch) {
                        road.AskForLevel(level);
                        road.AskForSomethingSmall(level);
                    }
                }
                road.AskForLevel(begin);
                for (int i = 0; i < rules.small; ++i) road.AskForSomethingSmall(begin);
            } else {
                road.Ask(arrival, arrival.ID, arrival.rewards);
                for (const Step& step : newPlanet) {
                    const int level = begin + step.level;
                    if (level > end.level) break;
                    road.AskForLevel(level, step.rewards);
                    // Nothing small holds up who is about to leave the galaxy.
                    if (step.small && (planet < end.planet || step.level <= 0)) road.AskForSomethingSmall(level);
                }
            }
            if (planet == end.planet) continue;
            const std::string move = fmt::format("planet {}", planet + 1);
            if (planet >= known) {
                road.AskToReach(TaskTyyppi::prestige, planet, move, planetRewards);
            } else if (RowFor(knownPlanets, &KnownPlanets::toPlanet, planet + 1).stretch) {
                // Levels are asked for anew there.
                road.AskToReach(TaskTyyppi::prestige, planet, move);
            }
        }
        if (isLast) break;
        road.planet = end.planet;
        road.AskToReach(TaskTyyppi::galaxy, road.galaxy, fmt::format("galaxy {}", road.galaxy + 1), galaxyRewards);
    }
    return road.tasks;
}
