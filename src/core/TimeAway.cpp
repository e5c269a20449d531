#include "core/TimeAway.h"

#include "core/save/SaveS.h"
#include "engine/app/Clock.h"
#include "engine/objects/Time.h"
#include "foundation/time/NetworkTime.h"

namespace {

constexpr const char* SETTLED_KEY = "PreviousNetworkDateTime";
constexpr const char* PLAYED_IN_EVENT_KEY = "PlayedInEventSince";

// The network's answers differ by some seconds. A date that lies further ahead is a mistake.
constexpr double answersDiffer = 60;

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
    playedInEvent = PlayedInEvent();
}

double TimeAway::SinceBegin() const {
    return Clock::SinceStart() - begin;
}

double TimeAway::SinceHeLeft() const {
    return hasBegun ? StoodStill() - stoodStill : 0;
}

double TimeAway::TakeSinceHeLeft() {
    const double away = SinceHeLeft();
    if (away < SHORTEST) return 0;
    stoodStill += away;
    return away;
}

std::optional<double> TimeAway::TakeSinceLastVisit() {
    if (!NetworkTime::TimeFetched()) return {};
    isLastVisitSettled = true;
    const DateTime cameIn = NetworkTime::UtcNow() - SinceBegin();
    const double away = settledTill ? cameIn - *settledTill : 0;
    if (settledTill && away < SHORTEST && away > -answersDiffer) return 0;
    settledTill = cameIn;
    return std::max(away, 0.0);
}

void TimeAway::Save() const {
    if (!settledTill) return;
    SaveS::SetKey(SETTLED_KEY, (*settledTill + (SinceBegin() - SinceHeLeft())).ToBinaryString());
    SaveS::SetKey(PLAYED_IN_EVENT_KEY, playedInEvent);
}

std::optional<DateTime> TimeAway::SettledTill(const SaveFile& values) {
    return ReadDate(values.GetString(SETTLED_KEY));
}
