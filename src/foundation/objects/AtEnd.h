#pragma once

#include <functional>
#include <utility>

#include "engine/app/Caught.h"

// Undoes at the end of its block what was only to hold there, also where an error ends it:
//
//     HoldOres();
//     const AtEnd release([this] { ReleaseOres(); });
class AtEnd {
public:
    explicit AtEnd(std::function<void()> undo) : undo(std::move(undo)) {}
    ~AtEnd() {
        try {
            undo();
        } catch (const std::exception& error) {
            Log::Caught("What held for a while can't be undone: {}", error.what());
        }
    }
    AtEnd(const AtEnd&) = delete;

private:
    std::function<void()> undo;
};
