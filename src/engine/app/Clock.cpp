#include "engine/app/Clock.h"

#include <time.h>

#include <atomic>

namespace Clock {
namespace {

std::atomic<bool> held = false;
std::atomic<std::int64_t> heldTicks = 0, heldUtc = 0;
std::int64_t start = 0;

#ifdef CLOCK_BOOTTIME
constexpr clockid_t steady = CLOCK_BOOTTIME;
#else
constexpr clockid_t steady = CLOCK_MONOTONIC;
#endif

std::int64_t Count(Utc time) {
    return std::chrono::duration_cast<std::chrono::nanoseconds>(time.time_since_epoch()).count();
}

}  // namespace

Utc UtcNow() {
    if (!held) return std::chrono::system_clock::now();
    return Utc(std::chrono::duration_cast<Utc::duration>(std::chrono::nanoseconds(heldUtc)));
}

std::int64_t Ticks() {
    if (held) return heldTicks;
    timespec now;
    clock_gettime(steady, &now);
    return now.tv_sec * ticksPerSecond + now.tv_nsec;
}

double SinceStart() {
    return double(Ticks() - start) / ticksPerSecond;
}

void Start() {
    start = Ticks();
}

void Hold(Utc now) {
    heldTicks = Ticks();
    heldUtc = Count(now);
    held = true;
}

void Advance(std::chrono::nanoseconds time) {
    heldTicks += time.count();
    heldUtc += time.count();
}

void SetUtc(Utc now) {
    heldUtc = Count(now);
}

void LetGo() {
    held = false;
}

}  // namespace Clock
