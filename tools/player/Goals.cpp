#include "tools/player/Goals.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>
#include <cmath>
#include <string>
#include <utility>

namespace {

constexpr double longestTask = 3600;

struct Goal {
    const char* name;
    double atMost;
    double (*reached)(const Journal& journal);
};

double LongestWait(const Journal& journal, double untilSecond, double untilDay) {
    for (const Journal::Wait& wait : journal.Waits())
        if (wait.from < untilSecond && wait.day < untilDay) return wait.Seconds();
    return 0;
}

// The first day is day 1.
double ArrivalOn(const Journal& journal, int galaxy, int planet) {
    return 1 + std::floor(0.5 + journal.DayOf("place", fmt::format("galaxy {} planet {}", galaxy, planet)));
}

const std::vector<Goal> goals{
    {"first upgrade, seconds after the first tap", 20,
     [](const Journal& j) { return j.SecondOf("lesson", "closeMineShop") - j.SecondOf("lesson", "mineOre"); }},
    {"first boss beaten, minutes played", 15, [](const Journal& j) { return j.SecondOf("boss") / 60; }},
    {"longest wait of the first hour, seconds", 180,
     [](const Journal& j) { return LongestWait(j, 3600, Journal::never); }},
    {"longest wait of the first week, seconds", 180,
     [](const Journal& j) { return LongestWait(j, Journal::never, 7); }},
    {"visits without a purchase", 0, [](const Journal& j) { return double(j.VisitsWithoutPurchase().size()); }},
    {"visits in which two offers came by themselves", 0,
     [](const Journal& j) { return double(j.VisitsWithSeveralOffers()); }},
    {"visits to a frozen mine, in a hundred", 25, [](const Journal& j) { return 100 * j.ShareOfVisitsToIce(); }},
    {"played in a frozen mine, minutes in a hundred", 3, [](const Journal& j) { return 100 * j.ShareInIce(); }},
    {"longest main task, minutes", longestTask / 60,
     [](const Journal& j) {
         return j.Tasks().empty() ? 0 : std::ranges::max(j.Tasks(), {}, &Journal::Task::Seconds).Seconds() / 60;
     }},
    {"longest at one ore, seconds", 120,
     [](const Journal& j) {
         return j.Ores().empty() ? 0 : std::ranges::max(j.Ores(), {}, &Journal::Ore::seconds).seconds;
     }},
    {"planet 2, on day", 2, [](const Journal& j) { return ArrivalOn(j, 1, 2); }},
    {"planet 5, on day", 14, [](const Journal& j) { return ArrivalOn(j, 1, 5); }},
    {"galaxy 2, on day", 21, [](const Journal& j) { return ArrivalOn(j, 2, 1); }},
    {"galaxy 3, on day", 60, [](const Journal& j) { return ArrivalOn(j, 3, 1); }},
};

// Stands above a list, and not at all where that is empty.
class Heading {
public:
    explicit Heading(std::string text) : text(std::move(text)) {}
    void Print() { fmt::print("{}", std::exchange(text, "")); }

private:
    std::string text;
};

void PrintEvents(const std::vector<Journal>& players) {
    Heading heading(fmt::format("\nTimed events:\n{:>8} {:12} {:>6} {:>5} {:>6} {:>9}  {:22} {}\n", "player", "",
                                "late", "keys", "gold", "position", "level each night",
                                "visits (without news, of the first days, purchase)"));
    for (std::size_t player = 0; player < players.size(); ++player) {
        for (const Journal::EventPlayed& event : players[player].Events()) {
            heading.Print();
            fmt::print("{:8} {:12} {:5.0f}h {:5} {:6} {:9}  {:22} {} ({}, {}, {})\n", player + 1, event.name,
                       event.late, event.keys, event.gold, event.position,
                       fmt::format("{}", fmt::join(event.nights, " ")), event.visits, event.withoutNews,
                       event.withoutNewsAtFirst, event.withoutPurchase);
            for (const std::string& wait : event.waits) fmt::print("{:9}{}\n", "", wait);
        }
    }
}

}  // namespace

void PrintGoals(const std::vector<Journal>& players) {
    fmt::print("\n{:46} {:>7}  {}\n", "", "at most", "each player");
    for (const Goal& goal : goals) {
        fmt::print("{:46} {:7}  ", goal.name, goal.atMost);
        for (const Journal& player : players) {
            const double reached = goal.reached(player);
            fmt::print("{:>6}", reached == Journal::never ? "-" : fmt::format("{:.0f}", reached));
        }
        fmt::print("\n");
    }

    struct Line {
        Journal::Wait wait;
        std::size_t player;
    };
    std::vector<Line> longest;
    for (std::size_t player = 0; player < players.size(); ++player)
        for (const Journal::Wait& wait : players[player].Waits()) longest.push_back({wait, player + 1});
    std::ranges::stable_sort(longest, std::greater{}, [](const Line& line) { return line.wait.Seconds(); });
    longest.resize(std::min<std::size_t>(longest.size(), 10 + 2 * players.size()));
    fmt::print("\nLongest waits for something new:\n{:>8} {:>6} {:>7} {:>8}\n", "player", "day", "minute", "seconds");
    for (const auto& [wait, player] : longest) {
        fmt::print("{:8} {:6.1f} {:7.0f} {:8.0f}  from {} to {}\n", player, 1 + wait.day, wait.from / 60,
                   wait.Seconds(), wait.before, wait.after);
    }

    Heading ores(fmt::format("\nOres that kept somebody for more than a minute:\n{:>8} {:>6} {:>7} {:>8}\n", "player",
                             "day", "minute", "seconds"));
    for (std::size_t player = 0; player < players.size(); ++player) {
        for (const Journal::Ore& ore : players[player].Ores()) {
            if (ore.seconds <= 60) continue;
            ores.Print();
            fmt::print("{:8} {:6.1f} {:7.0f} {:8.0f}  on planet {}, level {}\n", player + 1, 1 + ore.day,
                       ore.played / 60, ore.seconds, ore.planet, ore.level);
        }
    }

    Heading visits(
        fmt::format("\nVisits without a purchase:\n{:>8} {:>6} {:>7} {:>8}\n", "player", "day", "minute", "seconds"));
    for (std::size_t player = 0; player < players.size(); ++player) {
        for (const Journal::Visit& visit : players[player].VisitsWithoutPurchase()) {
            visits.Print();
            fmt::print("{:8} {:6.1f} {:7.0f} {:8.0f}\n", player + 1, 1 + visit.day, visit.from / 60,
                       visit.until - visit.from);
        }
    }

    PrintEvents(players);

    Heading tasks(
        fmt::format("\nMain tasks that held up all others for more than an hour of play:\n{:>8} {:>6} {:>7} {:>8}\n",
                    "player", "day", "minute", "minutes"));
    for (std::size_t player = 0; player < players.size(); ++player) {
        for (const Journal::Task& task : players[player].Tasks()) {
            if (task.Seconds() <= longestTask) continue;
            tasks.Print();
            fmt::print("{:8} {:6.1f} {:7.0f} {:8.0f}  {}\n", player + 1, 1 + task.day, task.from / 60,
                       task.Seconds() / 60, task.ID);
        }
    }
}
