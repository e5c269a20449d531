#pragma once

#include "core/save/SaveS.h"
#include "foundation/time/Timer.h"

// A countdown of the shop's offers: goes on with what was saved under that key, or else starts anew. The time away
// passes for it, but not for one that the player hadn't got yet; time warps don't.
inline std::shared_ptr<Timer> ResumeOrStart(const std::string& key, double seconds, Callback<> onFinish) {
    const bool isNew = !SaveS::HasKey(key);
    std::shared_ptr<Timer> timer = Timer::Start(SaveS::GetDouble(key, seconds), std::move(onFinish));
    timer->saveKey = key;
    timer->autoPassTime = timer->timewarpIgnore = true;
    timer->startedInPlay |= isNew;
    return timer;
}
