#pragma once

#include <mutex>
#include <string>
#include <unordered_map>

struct CloudCall;

// How often somebody may ask for something in a stretch of time.
struct CloudRate {
    int most;
    long long span;  // in milliseconds
};

// Holds players to it. All servers of a database count together, but the database hears of it only now and then:
// whoever plays the game never comes that far.
class CloudRates {
public:
    static constexpr const char* table =
        "create table if not exists tallies (who varchar(100) not null primary key, ends bigint not null,"
        " times integer not null)";
    static constexpr const char* forgetOld = "delete from tallies where ends < :now";

    // Counts this once more, or so many times, and refuses what is too often.
    void Count(CloudCall& call, const std::string& who, const CloudRate& rate, int times = 1);
    // The same, but only says whether it may be.
    bool Allows(CloudCall& call, const std::string& who, const CloudRate& rate, int times = 1);
    // He was right to ask: that once doesn't count.
    void TakeBack(const std::string& who);

private:
    struct Tally {
        long long ends = 0;
        int untold = 0;  // to the database
        bool isOver = false;
    };
    std::mutex counting;
    std::unordered_map<std::string, Tally> tallies;
    long long forgetsAt = 0;  // next, what is over
};
