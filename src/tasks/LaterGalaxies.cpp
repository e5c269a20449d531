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

    // `begin` is how deep the mine was on the planet before.
    void CrossKnownPlanet(int begin) {
        AskOnTheWayTo(begin);
        AskForLevel(begin);
        for (int i = 0; i < RulesFor(planet).small; ++i) AskForSomethingSmall(begin);
    }
    void CrossNewPlanet(int begin, const ProgressPointSimplified& end) {
        Ask(rules.arrival, rules.arrival.ID, rules.arrival.rewards);
        AskOnTheWayTo(begin);
        for (const LaterGalaxies::Step& step : rules.newPlanet) {
            const int level = begin + step.level;
            if (level > end.level) break;
            AskForLevel(level, step.rewards);
            // Nothing small holds up who is about to leave the galaxy.
            if (step.small && (planet < end.planet || step.level <= 0)) AskForSomethingSmall(level);
        }
    }
    // To a known planet only where levels are asked for anew on the way through it.
    void MoveOn(bool isNextNew) {
        if (!isNextNew && !RulesFor(planet + 1).stretch) return;
        AskToReach(TaskTyyppi::prestige, planet, fmt::format("planet {}", planet + 1),
                   isNextNew ? rules.planetRewards : std::vector<RewardHolder>());
    }
    void LeaveGalaxy() {
        AskToReach(TaskTyyppi::galaxy, galaxy, fmt::format("galaxy {}", galaxy + 1), rules.galaxyRewards);
    }

private:
    const LaterGalaxies::KnownPlanets& RulesFor(int planet) const {
        return RowFor(rules.knownPlanets, &LaterGalaxies::KnownPlanets::toPlanet, planet);
    }
    void AskOnTheWayTo(int begin) {
        const int stretch = RulesFor(planet).stretch;
        if (!stretch) return;
        for (int level = begin % stretch + stretch; level < begin; level += stretch) {
            AskForLevel(level);
            AskForSomethingSmall(level);
        }
    }
    void Ask(TaskData task, const std::string& ID, const std::vector<RewardHolder>& rewards = {}) {
        task.ID = fmt::format("{}-{} {}", galaxy, planet, ID);
        task.eiVanhoillePelaajille = true;
        task.rewards = rewards;
        if (rewards.empty()) task.rewards.push_back(rules.smallRewards.at(rewardsGiven++ % rules.smallRewards.size()));
        tasks.push_back(task);
    }
    void AskToReach(TaskTyyppi what, int target, const std::string& ID, const std::vector<RewardHolder>& rewards) {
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
        for (road.planet = 2;; ++road.planet) {
            const int begin = planets.at(road.planet - 2).maxLevel;
            if (road.planet <= known) {
                road.CrossKnownPlanet(begin);
            } else {
                road.CrossNewPlanet(begin, end);
            }
            if (road.planet == end.planet) break;
            road.MoveOn(road.planet >= known);
        }
        if (!isLast) road.LeaveGalaxy();
    }
    return road.tasks;
}
