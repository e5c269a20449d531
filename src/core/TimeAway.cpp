#include "core/TimeAway.h"

#include <algorithm>

#include "core/PeliControl.h"
#include "core/save/SaveS.h"
#include "engine/app/Clock.h"
#include "engine/objects/Time.h"
#include "foundation/time/NetworkTime.h"

namespace {

constexpr const char* SETTLED_KEY = "PreviousNetworkDateTime";
// The same by the device's clock.
constexpr const char* SETTLED_BY_DEVICE_KEY = "PaidTillByDevice";
constexpr const char* ON_TRUST_KEY = "PaidOnTrust";
constexpr const char* PLAYED_IN_EVENT_KEY = "PlayedInEventSince";

// The network's answers differ by some seconds. A date that lies further ahead is a mistake, unless the device's clock
// has paid for it.
constexpr double answersDiffer = 60;
// So far the device's clock is believed. Beyond that somebody has set it.
constexpr double longestOnTrust = 24 * 3600;

// The game's frames add up to less than the clock by just the time that it stood still.
double StoodStill() {
    return Clock::SinceStart() - Time::RealNow();
}

std::optional<DateTime> ReadDate(const std::string& saved) {
    const std::optional<DateTime> date = DateTime::ConvertToDateTime(saved);
    return date && date->Year() >= 2020 ? date : std::nullopt;
}

std::optional<DateTime> SavedDate(SaveS::MaybeFolder folder = {}) {
    return ReadDate(SaveS::GetString(SETTLED_KEY, "", folder));
}

double OwedByDevice() {
    const std::optional<DateTime> settledTill = ReadDate(SaveS::GetString(SETTLED_BY_DEVICE_KEY));
    return settledTill ? std::clamp(DateTime::UtcNow() - *settledTill, -longestOnTrust, longestOnTrust) : 0;
}

// The main game's date stands still while he is in an event. Without a network it moves on before that time is paid,
// and so the save remembers how much it was.
double PlayedInEvent() {
    const auto inMainGame = SavedDate(SaveFolder::Default), inEvent = SavedDate(SaveFolder::Event);
    const double saved = SaveS::GetDouble(PLAYED_IN_EVENT_KEY);
    return inMainGame && inEvent ? std::max(saved, *inEvent - *inMainGame) : saved;
}

}  // namespace

void TimeAway::Begin() {
    hasBegun = true;
    begin = Clock::SinceStart();
    stoodStill = StoodStill();
    settledTill = SavedDate();
    owed = OwedByDevice();
    paidOnTrust = std::max(0.0, SaveS::GetDouble(ON_TRUST_KEY));
    playedInEvent = PlayedInEvent();
}

void TimeAway::Forget() {
    for (const char* key : {SETTLED_KEY, SETTLED_BY_DEVICE_KEY, ON_TRUST_KEY, PLAYED_IN_EVENT_KEY})
        SaveS::DeleteKey(key);
}

double TimeAway::SinceBegin() const {
    return Clock::SinceStart() - begin;
}

double TimeAway::SinceHeLeft() const {
    return hasBegun ? StoodStill() - stoodStill : 0;
}

// What was paid too early comes off.
double TimeAway::TakeSinceHeLeft() {
    const double away = SinceHeLeft();
    if (away < SHORTEST) return 0;
    stoodStill += away;
    const double paidEarlier = std::clamp(-owed, 0.0, std::min(away, paidOnTrust));
    owed += paidEarlier;
    paidOnTrust -= paidEarlier;
    if (settledTill) settledTill = *settledTill - paidEarlier;
    return away - paidEarlier;
}

// An event is played against others, so there only the network counts.
bool TimeAway::IsTimeTold() {
    return NetworkTime::TimeFetched() || (!PeliControl::IsEvent && NetworkTime::IsAskedInVain());
}

double TimeAway::TakeSinceLastVisit() {
    if (!IsTimeTold()) return 0;
    const bool isSure = NetworkTime::TimeFetched();
    const DateTime cameIn = NetworkTime::UtcNow() - SinceBegin();
    if (isSure && settledTill) owed = OwedByNetwork(cameIn);
    isLastVisitSettled = isSure || owed >= 0;
    const double paid = owed < SHORTEST ? 0 : owed;
    owed -= paid;
    if (isSure) {
        settledTill = cameIn - owed;
        paidOnTrust = std::clamp(-owed, 0.0, paidOnTrust);
    } else {
        if (settledTill) settledTill = *settledTill + paid;
        paidOnTrust += paid;
    }
    return paid;
}

double TimeAway::OwedByNetwork(const DateTime& cameIn) const {
    const double away = cameIn - *settledTill;
    return away < -paidOnTrust - answersDiffer ? -paidOnTrust : away;
}

void TimeAway::Save() const {
    if (!hasBegun) return;
    const double away = SinceHeLeft();
    if (settledTill) SaveS::SetKey(SETTLED_KEY, (*settledTill + (SinceBegin() - away)).ToBinaryString());
    SaveS::SetKey(SETTLED_BY_DEVICE_KEY, (DateTime::UtcNow() - (away + owed)).ToBinaryString());
    SaveS::SetKey(ON_TRUST_KEY, paidOnTrust);
    SaveS::SetKey(PLAYED_IN_EVENT_KEY, playedInEvent);
}

std::optional<DateTime> TimeAway::SettledTill(const SaveFile& values) {
    return ReadDate(values.GetString(SETTLED_KEY));
}
