#pragma once

#include <memory>

#include "engine/objects/Callback.h"

class Timer;

// How long a consultant stays with somebody. It goes on while the player is away; no time warp hurries anybody home.
std::shared_ptr<Timer> StartVisitTimer(double seconds, Callback<> onFinish);
// Into the scene that begins. An event pays for the time since it was last played, but a visit had gone on in the main
// game.
void TakeAlong(const std::shared_ptr<Timer>& visit);
// So much of the time that is about to be paid has passed for it before, in an event.
void Spare(const std::shared_ptr<Timer>& visit, double seconds);
