#pragma once

#include <optional>
#include <utility>

#include "foundation/time/DateTime.h"

class SaveFile;

// The account of the player's time, by which every second that he is away is paid once.
//
// The save holds up to when each second was either played or paid. While the game runs that moves on with the steady
// clock, which also tells how long the player was away if the app lived on; so only a new start finds a gap, between
// that date and the network's time. The gap is paid when the network has told the time, be it an hour later, and until
// then the saved date stays behind by just that much.
//
// Where a network is there but nobody on it tells the time, the device's clock pays, by a date of its own. The player
// can set it, so it pays for a day at most, and what it has paid is on trust: it moves the first date on as well, and
// what that is ahead of the network's time comes off what he is paid next.
class TimeAway {
public:
    // Less than this is no absence. It stays on the account.
    static constexpr double SHORTEST = 0.5;

    // The player comes in. What was before is the time since his last visit.
    void Begin();
    bool HasBegun() const { return hasBegun; }
    // Before that: as if he had never been away.
    static void Forget();

    // For how long the game has stood still since then, in seconds, without being paid for.
    double SinceHeLeft() const;

    // These two take seconds off the account, for the caller to pay. The second has none before somebody tells the
    // time, and may have more when the network tells it after the device's clock.
    double TakeSinceHeLeft();
    double TakeSinceLastVisit();
    static bool IsTimeTold();

    // Whether the time before this visit is off the account. Until then all of it may still be paid in a later one.
    bool IsLastVisitSettled() const { return isLastVisitSettled; }

    // How much of the time since his last visit to the main game he was in an event, in seconds. The main game is paid
    // for it like for any other, but what goes on in both games has had it there.
    double TakePlayedInEvent() { return std::exchange(playedInEvent, 0); }

    void Save() const;

    // Up to when the time is paid in a save that isn't played now; none if it doesn't tell.
    static std::optional<DateTime> SettledTill(const SaveFile& values);

private:
    double SinceBegin() const;
    double OwedByNetwork(const DateTime& cameIn) const;

    bool hasBegun = false, isLastVisitSettled = false;
    double begin = 0;                     // by the app's clock
    double stoodStill = 0;                // how long the game had, in this run, up to what is paid
    std::optional<DateTime> settledTill;  // when the player came in; none before the network first tells the time
    double owed = 0;                      // what isn't paid of the time before; below 0, what was paid too early
    double paidOnTrust = 0;               // since the network last told the time
    double playedInEvent = 0;             // before this visit, as long as it isn't paid
};
