#include "tools/player/Journal.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <iterator>

#include "engine/data/Types.h"

namespace {

// What he would rather not have met isn't what he waits for.
bool IsWelcome(const Journal::Entry& entry) {
    return entry.kind != "lost fight" && entry.kind != "STUCK";
}

// Without the level or the tier that follows the name.
std::string NameOf(const Journal::Entry& entry) {
    const std::size_t tier = entry.what.find(" of tier ");
    return entry.what.substr(0, tier == std::string::npos ? entry.what.find_last_not_of(" 0123456789") + 1 : tier);
}

// A sitting of an hour ends some seconds after it.
int HourOf(const Journal::Moment& moment) {
    constexpr double lastWords = 60;
    return int(std::max(moment.played - lastWords, 0.0) / 3600);
}

}  // namespace

const std::map<std::string, std::string>& Journal::Families() {
    static const std::map<std::string, std::string> families{
        {"cards", "card"}, {"skills", "skill"}, {"upgrades", "upgrade"}, {"epic", "epic"}};
    return families;
}

std::set<std::string> Journal::NamesOf(const std::string& family) const {
    std::set<std::string> names;
    for (const Entry& entry : entries)
        if (entry.kind == Families().at(family)) names.insert(NameOf(entry));
    return names;
}

Journal::Place Journal::Farthest() const {
    Place farthest;
    for (const Moment& moment : moments) farthest = std::max(farthest, {moment.galaxy, moment.planet, moment.level});
    return farthest;
}

std::map<std::string, Journal::Place> Journal::Things() const {
    static const std::set<std::string> kinds{"feature",  "card found", "upgrade",   "epic",      "skill", "idea",
                                             "industry", "town",       "explosive", "time warp", "look",  "street"};
    std::map<std::string, Place> things;
    Place place;
    auto moment = moments.begin();
    for (const Entry& entry : entries) {
        for (; moment != moments.end() && moment->played <= entry.played; ++moment)
            place = std::max(place, {moment->galaxy, moment->planet, moment->level});
        if (kinds.contains(entry.kind)) things.emplace(entry.kind + ": " + NameOf(entry), place);
    }
    return things;
}

double Journal::DayOf(const std::string& kind, const std::string& what) const {
    for (const Entry& entry : entries)
        if (entry.kind == kind && entry.what == what) return entry.day;
    return never;
}

double Journal::SecondOf(const std::string& kind, const std::string& what) const {
    for (const Entry& entry : entries)
        if (entry.kind == kind && (what.empty() || entry.what == what)) return entry.played;
    return never;
}

std::vector<Journal::Wait> Journal::Waits() const {
    std::vector<Wait> waits;
    auto entry = entries.begin();
    for (const Visit& visit : visits) {
        Wait wait{visit.from, visit.from, visit.day, "coming back", {}};
        for (; entry != entries.end() && entry->played <= visit.until; ++entry) {
            if (!IsWelcome(*entry)) continue;
            wait.until = entry->played;
            wait.after = entry->kind + " " + entry->what;
            waits.push_back(wait);
            wait.from = wait.until;
            wait.before = wait.after;
        }
        wait.until = visit.until;
        wait.after = "leaving";
        waits.push_back(wait);
    }
    std::ranges::stable_sort(waits, std::greater{}, &Wait::Seconds);
    return waits;
}

std::vector<Journal::Visit> Journal::VisitsWithoutPurchase() const {
    std::vector<Visit> found;
    std::ranges::copy_if(visits, std::back_inserter(found), [](const Visit& visit) { return !visit.bought; });
    return found;
}

int Journal::VisitsWithSeveralOffers() const {
    return int(std::ranges::count_if(visits, [](const Visit& visit) { return visit.offers > 1; }));
}

double Journal::ShareOfVisitsToIce() const {
    return double(std::ranges::count(visits, true, &Visit::cameToIce)) / double(visits.size());
}

double Journal::ShareInIce() const {
    double frozen = 0, played = 0;
    for (const Visit& visit : visits) {
        frozen += visit.frozen;
        played += visit.until - visit.from;
    }
    return frozen / played;
}

void Journal::SeeTask(const std::string& ID, double played, double day) {
    if (ID.empty()) return;  // all are done
    if (!tasks.empty()) tasks.back().until = played;
    if (tasks.empty() || tasks.back().ID != ID) tasks.push_back({ID, played, played, day});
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
                   std::floor(std::fmod(entry.played, 60)), entry.kind, entry.what);
    }
}

void Journal::PrintHours() const {
    fmt::print("\n{:>7} {:>8} {:>6} {:>10} {:>10}\n", "played", "place", "level", "earned", "a second");
    BigDouble earned;
    for (std::size_t i = 0; i < moments.size(); ++i) {
        const Moment& moment = moments[i];
        // It is counted anew on each planet.
        const BigDouble before = i && moments[i - 1].earned <= moment.earned ? moments[i - 1].earned : BigDouble();
        earned += moment.earned - before;
        const bool isLast = i + 1 == moments.size();
        if (!isLast && HourOf(moments[i + 1]) == HourOf(moment)) continue;
        fmt::print("{:6.1f}h {:>8} {:>6} {:>10} {:>10}\n", moment.played / 3600,
                   fmt::format("G{} P{}", moment.galaxy, moment.planet), moment.level, earned.ToScientific(3),
                   moment.income.ToScientific(3));
        earned = BigDouble();
    }
}
