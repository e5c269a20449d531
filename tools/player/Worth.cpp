#include "tools/player/Worth.h"

#include <fmt/format.h>

#include <algorithm>
#include <bit>
#include <cmath>
#include <vector>

#include "tools/player/Crowd.h"

namespace {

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

// Who pays nothing and who spends his pocket money, side by side.
void PrintWorthOfMoney(Habits habits, int days) {
    constexpr int players = 4;
    std::vector<Habits> all;
    for (const bool spends : {false, true}) {
        habits.spends = spends;
        for (habits.luck = 1; habits.luck <= players; ++habits.luck) all.push_back(habits);
    }
    const std::vector<Journal> journals = PlayTogether(all, days);
    const auto meanDay = [](auto first) {
        double sum = 0;
        for (int i = 0; i < players; ++i, ++first) sum += first->DayOf("place", "galaxy 1 planet 5");
        return sum / players;
    };
    const double without = meanDay(journals.begin()), with = meanDay(journals.begin() + players);
    fmt::print("Planet 5 after {:.1f} days without money, and after {:.1f} with it: {:.2f} times as fast\n", without,
               with, without / with);
}

}  // namespace

void PrintWorth(const std::string& of, const Habits& habits, int days) {
    if (of == "money") return PrintWorthOfMoney(habits, days);
    std::vector<std::string> names = Player::Chores();
    if (of != "families") {
        const std::set<std::string> used = PlayTogether({habits}, days).front().NamesOf(of);
        names.assign(used.begin(), used.end());
    }
    const bool carryOthers = of == "families" || of == "upgrades";
    std::vector<Worth> worths = (carryOthers ? WithoutOne : WithoutHalf)(names, habits, days);
    std::ranges::sort(worths, std::greater{}, &Worth::way);
    fmt::print("How much farther each has brought a player after {} days, in hundredths of a planet:\n", days);
    for (const auto& [name, way, noise] : worths) {
        fmt::print("{:7.1f} +- {:.1f}  {}{}\n", way, noise, name,
                   std::abs(way) < 2 * noise ? "  (within the noise)" : "");
    }
}
