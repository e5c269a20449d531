#pragma once

#include <functional>
#include <map>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "engine/routines/Task.h"

// Something that happened in the game, as its makers read it.
struct Measurement {
    std::string kind;  // "progression", "design" …
    std::string name;
    double value = 0;
    std::vector<std::pair<std::string, std::string>> details;
};

// The service that tells the game's makers how it is played, and brings what they have set from afar. Neither keeps the
// game waiting.
class Measurements {
public:
    virtual ~Measurements() = default;

    // What can't be sent yet is kept, also over a restart, and arrives later in the order in which it was told.
    virtual void Tell(Measurement news) = 0;

    using Values = std::map<std::string, std::string>;
    // What this player was last told, in an earlier run too; none if he never was.
    virtual const std::optional<Values>& RemoteValues() const = 0;
    // Asks for them anew, if they are older than that. False if nobody answers. Some services see to it by themselves.
    virtual Task<bool> RenewRemoteValues(double maxAgeSeconds) {
        (void)maxAgeSeconds;
        return Done(RemoteValues().has_value());
    }
    // They have come, or others than before.
    std::function<void()> onRemoteValues;
};
