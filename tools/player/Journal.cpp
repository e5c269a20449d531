#include "tools/player/Journal.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <map>

#include "engine/data/Types.h"
#include "engine/files/Files.h"

void Journal::Note(const std::string& kind, const std::string& what, double played, double day) {
    entries.push_back({kind, what, played, day});
}

std::set<std::string> Journal::NamesOf(const std::string& family) const {
    static const std::map<std::string, std::string> kinds{
        {"cards", "card"}, {"skills", "skill"}, {"upgrades", "upgrade"}, {"epic", "epic"}};
    const auto kind = kinds.find(family);
    std::set<std::string> names;
    if (kind == kinds.end()) return names;
    for (const Entry& entry : entries) {
        if (entry.kind != kind->second) continue;
        // The level or the tier follows the name.
        const std::size_t tier = entry.what.find(" of tier ");
        names.insert(entry.what.substr(0, tier == std::string::npos ? entry.what.rfind(' ') : tier));
    }
    return names;
}

std::string Journal::ToJson() const {
    return TypeOf<Journal>().Write(this).ToJson();
}

Journal Journal::FromJson(const std::string& json) {
    Journal journal;
    Reader reader("journal");
    TypeOf<Journal>().Read(DataNode::Parse(json), &journal, reader);
    return journal;
}

void Journal::PrintTimeline() const {
    fmt::print("{:>8} {:>9}  {}\n", "day", "played", "new");
    for (const Entry& entry : entries) {
        fmt::print("{:8.2f} {:5.0f}m{:02.0f}s  {}: {}\n", 1 + entry.day, std::floor(entry.played / 60),
                   std::fmod(entry.played, 60), entry.kind, entry.what);
    }
    fmt::print("\n{:>8} {:>7} {:>14} {:>6} {:>12} {:>12} {:>8}\n", "day", "played", "place", "level", "earned",
               "a second", "bought");
    for (const Visit& visit : visits) {
        fmt::print("{:8.2f} {:6.0f}m {:>14} {:>6} {:>12} {:>12} {:>8}\n", 1 + visit.day, visit.until / 60,
                   fmt::format("G{} P{}", visit.galaxy, visit.planet), visit.level, visit.earned.ToString(),
                   visit.income.ToString(), visit.bought);
    }
}

void Journal::PrintWaits() const {
    struct Wait {
        double from, until;
    };
    std::vector<Wait> waits;
    std::vector<double> news = trifles;
    for (const Entry& entry : entries) news.push_back(entry.played);
    std::ranges::sort(news);
    int withoutNews = 0, withoutPurchase = 0;
    for (const Visit& visit : visits) {
        double last = visit.from;
        const auto first = std::ranges::upper_bound(news, visit.from),
                   end = std::ranges::upper_bound(news, visit.until);
        for (auto moment = first; moment != end; ++moment) {
            waits.push_back({last, *moment});
            last = *moment;
        }
        waits.push_back({last, visit.until});
        withoutNews += first == end;
        withoutPurchase += visit.bought == 0;
    }
    std::ranges::sort(waits, std::greater{}, [](const Wait& wait) { return wait.until - wait.from; });
    waits.resize(std::min<std::size_t>(waits.size(), 10));
    fmt::print("\nLongest waits for something new, in seconds played:\n");
    for (const Wait& wait : waits)
        fmt::print("  {:4.0f} s  from minute {:.0f}\n", wait.until - wait.from, wait.from / 60);
    fmt::print("{} visits, {} without anything new, {} without a purchase\n", visits.size(), withoutNews,
               withoutPurchase);
}

void Journal::Draw(const std::string& file) const {
    if (visits.empty()) return;
    constexpr double width = 1600, height = 700, left = 60, bottom = 60;
    const double end = visits.back().until;
    int top = 1;
    for (const Visit& visit : visits) top = std::max(top, visit.level);
    const auto x = [&](double played) { return left + (width - 2 * left) * played / end; };
    const auto y = [&](double level) { return height - bottom - (height - 2 * bottom) * level / top; };
    std::string svg = fmt::format(
        "<svg xmlns='http://www.w3.org/2000/svg' width='{0}' height='{1}' font-family='sans-serif' font-size='11'>\n"
        "<rect width='{0}' height='{1}' fill='white'/>\n",
        width, height);
    // A line for each kind of news below the way through the levels.
    std::map<std::string, int> rows;
    for (const Entry& entry : entries) rows.emplace(entry.kind, int(rows.size()));
    for (const auto& [kind, row] : rows)
        svg += fmt::format("<text x='{}' y='{}' fill='hsl({},70%,40%)'>{}</text>\n", left, 20 + row * 13,
                           row * 47 % 360, kind);
    for (const Entry& entry : entries) {
        svg += fmt::format("<circle cx='{:.1f}' cy='{}' r='3' fill='hsl({},70%,45%)'><title>{}</title></circle>\n",
                           x(entry.played), 16 + rows[entry.kind] * 13, rows[entry.kind] * 47 % 360, entry.what);
    }
    svg += "<polyline fill='none' stroke='#335' stroke-width='2' points='";
    for (const Visit& visit : visits) svg += fmt::format("{:.1f},{:.1f} ", x(visit.until), y(visit.level));
    svg += "'/>\n";
    for (double minutes = 0; minutes * 60 <= end; minutes += std::max(10.0, std::round(end / 60 / 120) * 10))
        svg += fmt::format("<text x='{:.1f}' y='{}'>{:.0f} min</text>\n", x(minutes * 60), height - 30, minutes);
    for (int level = 0; level <= top; level += std::max(10, top / 100 * 10))
        svg += fmt::format("<text x='10' y='{:.1f}'>{}</text>\n", y(level), level);
    Files::Write(file, svg + "</svg>\n");
}
