#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/data/Fields.h"
#include "engine/numbers/BigDouble.h"

// What the monkey still knows in its next life, when a battery has died on it and all that it did with the game since
// the last save is gone.
struct Memory {
    using Belongings = std::map<std::string, BigDouble>;

    int lives = 1;
    double played = 0;  // seconds
    int faults = 0, checks = 0;
    bool online = true;
    double away = 0;  // seconds for which the mine may still owe its coins: without a network it pays later
    // What the player had of everything since the game was last told to save. He finds again what he had at some moment
    // of that time: never less, never more.
    Belongings least, most;
    Belongings leastElsewhere, mostElsewhere;  // in the event while it plays the main game, and the other way round
    std::optional<int> room;                   // bytes that the full disk still takes at once
    std::string damagedFile;                   // the last one, by its path
    std::string damagedText;                   // its hash
    std::map<std::string, Belongings> others;  // what is in the saves that lie about, as far as it knows them
    std::vector<std::string> deeds;            // the last ones
    std::map<std::string, int> faces;          // everything that it has tapped, and how often
    std::map<std::string, int> places;         // where it has been, and for how many tricks
    FIELDS(lives, played, faults, checks, online, away, least, most, leastElsewhere, mostElsewhere, room, damagedFile,
           damagedText, others, deeds, faces, places)
};
