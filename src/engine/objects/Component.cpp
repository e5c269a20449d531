#include "engine/objects/Component.h"

#include "engine/objects/World.h"

void Component::SetEnabled(bool newEnabled) {
    enabled = newEnabled;
    if (created) World::SetRunning(*this, enabled && object->Shown());
}

void Component::StopAllRoutines() {
    Routines::StopHostedBy(*this);
}

void Component::CancelAllCalls() {
    World::CancelCalls([this](const Callback<>& call) { return call.BelongsTo(this); });
}

void Component::Schedule(Callback<> call, float seconds, float every) {
    World::CallLater(std::move(call), seconds, every);
}

void Component::Cancel(const Callback<>& call) {
    World::CancelCalls([&](const Callback<>& waiting) { return waiting == call; });
}

bool Component::Waits(const Callback<>& call) const {
    return World::IsWaiting(call);
}
