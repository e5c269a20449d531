#pragma once

#include <optional>
#include <string>
#include <vector>

#include "core/save/SaveS.h"
#include "foundation/time/DateTime.h"

// Which days, weeks or other cycles the player has had. Each comes once, however he sets his clock; and what a wrong
// clock has skipped still comes when it goes right again.
//
// The save has the latest one under a key, and beside it the gaps in which earlier ones are still to come.
class CyclesHad {
public:
    // Each has a date of its own, and follows the one before after `length` seconds.
    CyclesHad(std::string key, double length, SaveS::MaybeFolder folder = {});

    // Whether it is new to him. From now on it isn't.
    bool Take(const DateTime& cycle) const;
    bool HadAny() const { return Latest().has_value(); }
    // The first one after that which is new to him.
    DateTime NextNew(const DateTime& cycle) const;

private:
    // All between the two dates.
    struct Gap {
        DateTime after, before;
        double Length() const { return before - after; }
    };
    std::optional<DateTime> Latest() const;
    std::vector<Gap> Load(const DateTime& cycle) const;
    void Save(const std::vector<Gap>& gaps) const;

    const std::string key, gapsKey;
    const double length;
    const SaveS::MaybeFolder folder;
};
