#pragma once

#include <set>
#include <string>
#include <vector>

#include "engine/data/Fields.h"
#include "engine/numbers/BigDouble.h"

// What a player remembers of his days: what was new to him and when, and how much he earned.
class Journal {
public:
    // Something new: a kind of thing, such as "ore" or "boss", and which one. `played` are the seconds that he has
    // spent at play by now, `day` is how many days have passed since his first.
    void Note(const std::string& kind, const std::string& what, double played, double day);
    // Something small and welcome, such as a drone's diamonds: it counts against waiting, and isn't worth a line.
    void NoteTrifle(double played) { trifles.push_back(played); }
    // Where he stands at the end of a visit.
    struct Visit {
        double day = 0, from = 0, until = 0;  // the latter two in seconds played
        int galaxy = 1, planet = 1, level = 1, highestLevel = 1, bought = 0;
        double way = 0;            // through the galaxy: 2.5 is in the middle of the third planet
        BigDouble earned, income;  // in all on this planet, and in a second
        FIELDS(day, from, until, galaxy, planet, level, highestLevel, bought, way, earned, income)
    };
    void End(const Visit& visit) { visits.push_back(visit); }

    const Visit& LastVisit() const { return visits.back(); }
    // What he has used of the "cards", "skills", "upgrades" or "epic" upgrades, each once.
    std::set<std::string> NamesOf(const std::string& family) const;

    // For the way from one process to another.
    std::string ToJson() const;
    static Journal FromJson(const std::string& json);

    void PrintTimeline() const;
    // The longest stretches of play in which nothing new happened, and the visits without a purchase.
    void PrintWaits() const;
    // The way through the levels with everything new on it, as an SVG file.
    void Draw(const std::string& file) const;

private:
    struct Entry {
        std::string kind, what;
        double played = 0, day = 0;
        FIELDS(kind, what, played, day)
    };
    std::vector<Entry> entries;
    std::vector<double> trifles;
    std::vector<Visit> visits;
    FIELDS(entries, trifles, visits)
};
