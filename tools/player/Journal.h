#pragma once

#include <limits>
#include <map>
#include <set>
#include <string>
#include <vector>

#include "engine/data/Fields.h"
#include "engine/numbers/BigDouble.h"

// What a player remembers of his days: what was new to him and when, how long he waited for it, and how he grew rich.
class Journal {
public:
    // Something new: a kind of thing, such as "ore" or "boss", and which one.
    struct Entry {
        std::string kind, what;
        double played = 0, day = 0;  // seconds spent at play by then, and days since his first
        FIELDS(kind, what, played, day)
    };
    void Note(Entry entry) { entries.push_back(std::move(entry)); }
    // Where he stands, every few seconds.
    struct Moment {
        double played = 0;
        int galaxy = 1, planet = 1, level = 1;
        BigDouble earned, income;  // in all on this planet, and in a second
        FIELDS(played, galaxy, planet, level, earned, income)
    };
    void Mark(const Moment& moment) { moments.push_back(moment); }
    struct Visit {
        double day = 0, from = 0, until = 0;  // the latter two in seconds played
        int bought = 0;
        double way = 0;  // through the galaxy: 2.5 is in the middle of the third planet
        bool cameToIce = false;
        double frozen = 0;  // seconds of it
        int offers = 0;     // whose windows came up by themselves, but for those that follow a move
        FIELDS(day, from, until, bought, way, cameToIce, frozen, offers)
    };
    void End(const Visit& visit) { visits.push_back(visit); }
    // A main task, from its coming up until the next one took its place.
    struct Task {
        std::string ID;
        double from = 0, until = 0, day = 0;
        double Seconds() const { return until - from; }
        FIELDS(ID, from, until, day)
    };
    void SeeTask(const std::string& ID, double played, double day);
    // An ore that he dug at for long.
    struct Ore {
        double seconds = 0, played = 0, day = 0;
        int planet = 1, level = 1;
        FIELDS(seconds, played, day, planet, level)
    };
    void SeeOre(const Ore& ore) { ores.push_back(ore); }

    // A timed event, once it is over.
    struct EventPlayed {
        std::string name;
        double late = 0;          // hours, when he first came
        std::vector<int> nights;  // the level that he had reached by each
        int keys = 0, gold = 0, position = 0;
        int visits = 0, withoutNews = 0, withoutPurchase = 0;
        int withoutNewsAtFirst = 0;      // in the first two days
        std::vector<std::string> waits;  // the longest for something new
        FIELDS(name, late, nights, keys, gold, position, visits, withoutNews, withoutNewsAtFirst, withoutPurchase,
               waits)
    };
    void End(const EventPlayed& event) { events.push_back(event); }
    const std::vector<EventPlayed>& Events() const { return events; }

    const Visit& LastVisit() const { return visits.back(); }
    // "cards", "skills", "upgrades" and "epic" upgrades, by the kind of their entries.
    static const std::map<std::string, std::string>& Families();
    // What he has used of one, each once.
    std::set<std::string> NamesOf(const std::string& family) const;

    struct Place {
        int galaxy = 1, planet = 1, level = 1;
        auto operator<=>(const Place&) const = default;
    };
    Place Farthest() const;
    // What the game has for everybody, such as features, cards and upgrades, and how far he had come when he met it.
    std::map<std::string, Place> Things() const;

    static constexpr double never = std::numeric_limits<double>::infinity();
    // When he first met that, or never.
    double DayOf(const std::string& kind, const std::string& what) const;
    double SecondOf(const std::string& kind, const std::string& what = {}) const;

    // A stretch of play in which nothing new happened.
    struct Wait {
        double from = 0, until = 0, day = 0;
        std::string before, after;  // what he had last met, and what he met then
        double Seconds() const { return until - from; }
    };
    // The longest first.
    std::vector<Wait> Waits() const;
    std::vector<Visit> VisitsWithoutPurchase() const;
    int VisitsWithSeveralOffers() const;
    // Of all visits, and of all that he has played.
    double ShareOfVisitsToIce() const;
    double ShareInIce() const;
    const std::vector<Task>& Tasks() const { return tasks; }
    const std::vector<Ore>& Ores() const { return ores; }

    // For the way from one process to another.
    std::string ToJson() const;
    static Journal FromJson(const std::string& json);

    void PrintTimeline() const;
    void PrintHours() const;
    // His level and income over the time that he has played, and all that he met on the way, as an SVG file.
    void Draw(const std::string& file) const;

private:
    std::vector<Entry> entries;
    std::vector<Moment> moments;
    std::vector<Visit> visits;
    std::vector<Task> tasks;
    std::vector<Ore> ores;
    std::vector<EventPlayed> events;
    FIELDS(entries, moments, visits, tasks, ores, events)
};
