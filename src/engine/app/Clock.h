#pragma once

#include <chrono>
#include <cstdint>

// The device's clocks, which go on while the game stands still. A test takes them into its own hands: then they move
// only when it says so. Any thread may ask them.
namespace Clock {

using Utc = std::chrono::system_clock::time_point;

// What the device believes the date and time to be. The player can change it.
Utc UtcNow();

// Steady and beyond the player's reach; they go on while the device sleeps.
constexpr std::int64_t ticksPerSecond = 1'000'000'000;
std::int64_t Ticks();
// Seconds since this run of the app began, pauses included.
double SinceStart();

// For the app, when a run begins.
void Start();

// For tests: from now on only these move the time.
void Hold(Utc now);
void Advance(std::chrono::nanoseconds time);
// As if the player had set the date; the ticks don't notice.
void SetUtc(Utc now);
// Back to the device's own clocks.
void LetGo();

}  // namespace Clock
