#pragma once

#include "core/save/SavedTimer.h"

// A countdown of the shop's offers, which time warps leave alone.
inline std::shared_ptr<Timer> ResumeOrStart(const std::string& key, double seconds, Callback<> onFinish) {
    std::shared_ptr<Timer> timer = SavedTimer::ResumeOrStart(key, seconds, std::move(onFinish));
    timer->timewarpIgnore = true;
    return timer;
}
