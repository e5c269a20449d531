#include "tools/player/Worth.h"

#include <fmt/format.h>

#include <algorithm>
#include <bit>
#include <cmath>
#include <map>
#include <span>
#include <vector>

#include "tools/player/Crowd.h"

namespace {

// What lies beside the mine, by the chores that lead there. The game goes on without each.
const std::vector<std::string> rooms{"tasks", "race",  "season", "office", "street",  "reserves",
                                     "stars", "gifts", "money",  "wheel",  "friends", "events"};

// In hundredths of a planet, and by how much that would differ the next time by mere luck.
struct Worth {
    std::string name;
    double way = 0, noise = 0;
};

double Sum(const std::vector<double>& values) {
    double sum = 0;
    for (double value : values) sum += value;
    return sum;
}

double SquaredDistances(const std::vector<double>& values) {
    const double mean = Sum(values) / double(values.size());
    double sum = 0;
    for (double value : values) sum += (value - mean) * (value - mean);
    return sum;
}

std::vector<double> WaysOf(std::vector<Habits> players, int days) {
    for (std::size_t i = 0; i < players.size(); ++i) players[i].luck = int(i) + 1;
    std::vector<double> ways;
    for (const Journal& journal : PlayTogether(players, days)) ways.push_back(journal.LastVisit().way * 100);
    return ways;
}

// For things without which others are worth nothing: several players do without each, and several have everything.
std::vector<Worth> WithoutOne(const std::vector<std::string>& names, const Habits& habits, int days) {
    constexpr std::size_t players = 4;
    std::vector<Habits> all(players * (names.size() + 1), habits);
    for (std::size_t i = players; i < all.size(); ++i) all[i].leavesOut.insert(names[i / players - 1]);
    const std::vector<double> ways = WaysOf(all, days);
    std::vector<double> means;
    double distances = 0;
    for (auto first = ways.begin(); first != ways.end(); first += players) {
        const std::vector<double> group(first, first + players);
        means.push_back(Sum(group) / players);
        distances += SquaredDistances(group);
    }
    const double noise = std::sqrt(distances / double((players - 1) * means.size()) * 2 / players);
    std::vector<Worth> worths;
    for (std::size_t i = 0; i < names.size(); ++i) worths.push_back({names[i], means[0] - means[i + 1], noise});
    return worths;
}

// For many small things. Each player does without another half of them, and of any two things a quarter of the players
// has both, and a quarter neither. So all others cancel out where those who have a thing are set against those who
// haven't, and every player tells something about everything.
std::vector<Worth> WithoutHalf(const std::vector<std::string>& names, const Habits& habits, int days) {
    constexpr std::size_t playersForNoise = 4;
    const std::size_t players = std::bit_ceil(names.size() + playersForNoise);
    const auto has = [](std::size_t player, std::size_t thing) { return std::popcount(player & (thing + 1)) % 2 == 0; };
    std::vector<Habits> all(players, habits);
    for (std::size_t player = 0; player < players; ++player) {
        for (std::size_t i = 0; i < names.size(); ++i)
            if (!has(player, i)) all[player].leavesOut.insert(names[i]);
    }
    const std::vector<double> ways = WaysOf(all, days);
    std::vector<Worth> worths;
    double unexplained = SquaredDistances(ways);
    for (std::size_t i = 0; i < names.size(); ++i) {
        double difference = 0;
        for (std::size_t player = 0; player < players; ++player)
            difference += has(player, i) ? ways[player] : -ways[player];
        worths.push_back({names[i], difference * 2 / double(players)});
        unexplained -= difference * difference / double(players);
    }
    const double variance = std::max(unexplained, 0.0) / double(players - 1 - names.size());
    for (Worth& worth : worths) worth.noise = 2 * std::sqrt(variance / double(players));
    return worths;
}

// What some have met and others never, though these came as far: all else costs the others nothing but time.
void PrintMissed(std::span<const Journal> others, std::span<const Journal> some) {
    std::set<std::string> met;
    Journal::Place farthest;
    for (const Journal& journal : others) {
        for (const auto& [thing, place] : journal.Things()) met.insert(thing);
        farthest = std::max(farthest, journal.Farthest());
    }
    std::map<std::string, Journal::Place> missed;
    for (const Journal& journal : some) {
        for (const auto& [thing, place] : journal.Things())
            if (place < farthest && !met.contains(thing)) missed.emplace(thing, place);
    }
    fmt::print("\nMet only with it, before galaxy {}, planet {}, level {}, where those without it are:{}\n",
               farthest.galaxy, farthest.planet, farthest.level, missed.empty() ? " nothing" : "");
    for (const auto& [thing, place] : missed)
        fmt::print("galaxy {} planet {} level {:4}  {}\n", place.galaxy, place.planet, place.level, thing);
}

// Some players without a chore and some with all of them, side by side.
void PrintWithoutAndWith(const std::string& chore, const Habits& habits, int days) {
    constexpr int players = 4;
    std::vector<Habits> all(2 * players, habits);
    for (int i = 0; i < 2 * players; ++i) {
        all[i].luck = 1 + i % players;
        if (i < players) all[i].leavesOut.insert(chore);
    }
    const std::vector<Journal> journals = PlayTogether(all, days);
    fmt::print("{:20}{:32}with it\n", "After so many days", "without " + chore);
    for (const char* place : {"galaxy 1 planet 2", "galaxy 1 planet 3", "galaxy 1 planet 4", "galaxy 1 planet 5",
                              "galaxy 2 planet 1", "galaxy 3 planet 1"}) {
        fmt::print("{:18}", place);
        for (int i = 0; i < 2 * players; ++i) {
            const double day = journals[i].DayOf("place", place);
            fmt::print("{}{:>6}", i == players ? "        " : "",
                       day == Journal::never ? "-" : fmt::format("{:.1f}", day));
        }
        fmt::print("\n");
    }
    const std::span<const Journal> both = journals;
    PrintMissed(both.first(players), both.last(players));
}

}  // namespace

void PrintWorth(const std::string& of, const Habits& habits, int days) {
    std::vector<std::string> names = rooms;
    if (of != "rooms") {
        if (!Journal::Families().contains(of)) return PrintWithoutAndWith(of, habits, days);
        const std::set<std::string> used = PlayTogether({habits}, days).front().NamesOf(of);
        names.assign(used.begin(), used.end());
    }
    const bool carryOthers = of == "upgrades";
    std::vector<Worth> worths = (carryOthers ? WithoutOne : WithoutHalf)(names, habits, days);
    std::ranges::sort(worths, std::greater{}, &Worth::way);
    fmt::print("How much farther each has brought a player after {} days, in hundredths of a planet:\n", days);
    for (const auto& [name, way, noise] : worths) {
        fmt::print("{:7.1f} +- {:.1f}  {}{}\n", way, noise, name,
                   std::abs(way) < 2 * noise ? "  (within the noise)" : "");
    }
}
