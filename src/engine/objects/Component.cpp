#include "engine/objects/Component.h"

#include "engine/app/Caught.h"
#include "engine/objects/World.h"

void LogFailedCallback(const Ref<Entity>& owner, const std::exception& error) {
    std::string who = "a callback";
    if (const auto* component = dynamic_cast<const Component*>(owner.Get())) {
        who = component->Object().Path() + ": a callback of " + component->GetClass().name;
    } else if (const auto* object = dynamic_cast<const GameObject*>(owner.Get())) {
        who = object->Path() + ": a callback";
    }
    Log::Caught("{} failed: {}", who, error.what());
}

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
