#pragma once

#include <utility>

// Lives while time passes at once: the player was away, or warps. What happens in it is told by the one window that
// follows; nobody else shows it, or makes a sound for it.
class PassingTime {
public:
    PassingTime() : wasOn(std::exchange(isOn, true)) {}
    ~PassingTime() { isOn = wasOn; }
    PassingTime(const PassingTime&) = delete;

    static bool IsOn() { return isOn; }

private:
    static inline bool isOn = false;
    bool wasOn;
};
