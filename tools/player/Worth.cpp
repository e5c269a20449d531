#include "tools/player/Worth.h"

#include <fmt/format.h>

#include <algorithm>
#include <vector>

#include "tools/player/Crowd.h"

void PrintWorth(const std::string& of, const Habits& habits, int days) {
    const Journal all = PlayTogether({habits}, days).front();
    std::vector<std::string> names = Player::Chores();
    if (of != "families") {
        const std::set<std::string> used = all.NamesOf(of);
        names.assign(used.begin(), used.end());
    }
    std::vector<Habits> others(names.size(), habits);
    for (std::size_t i = 0; i < names.size(); ++i) others[i].leavesOut.insert(names[i]);
    const std::vector<Journal> journals = PlayTogether(others, days);

    struct Line {
        Journal::Visit end;
        std::string what;
    };
    std::vector<Line> lines;
    for (std::size_t i = 0; i < names.size(); ++i) lines.push_back({journals[i].LastVisit(), "without " + names[i]});
    std::ranges::sort(lines, {}, [](const Line& line) { return line.end.highestLevel; });
    lines.insert(lines.begin(), {all.LastVisit(), "with everything"});
    fmt::print("{:>6} {:>7} {:>11}  after {} days\n", "level", "planet", "a second", days);
    for (const auto& [end, what] : lines)
        fmt::print("{:6} {:7} {:>11}  {}\n", end.highestLevel, end.planet, end.income.ToScientific(3), what);
}
