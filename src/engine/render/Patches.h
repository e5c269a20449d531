#pragma once

#include <array>
#include <cstdint>
#include <vector>

#include "engine/numbers/Geometry.h"
#include "engine/render/Outline.h"

// A piece of a picture, or a letter, as it is drawn.
struct Patch {
    struct Corner {
        Vector2 at;  // in pixels of the frame, y up
        Vector2 uv;  // the share of its source, y down
        uint32_t tint;
        uint8_t slot;  // which of its call's sources it takes, and whether it has effects
        uint8_t grey, ice, shimmer;
        uint32_t flash, red, green;
        Vector2 hole;  // how far from the middle of the opening, 1 being its edge

        static constexpr uint8_t withEffects = 16;  // added to the slot
        bool HasEffects() const { return slot >= withEffects; }
    };
    enum class Stencil : uint8_t { Keep, Cut, Mend };  // what it does to the mask it lies in
    // What can't change within a call.
    struct Rules {
        std::array<int, 4> area{};  // of the frame, in pixels, that it may be seen in: x, y, width, height
        Stencil stencil = Stencil::Keep;
        uint8_t depth = 0;    // how many masks lie around it
        bool simple = false;  // drawn by the program that knows no effects, nor masks
        bool operator==(const Rules&) const = default;
    };

    std::array<Corner, 4> corners;  // in turn, from the lower left one if it is upright
    int source;                     // a copy of a sheet of pictures, or a page of letters
    const Outline* outline;         // of its picture; letters have none
    Rules rules;
};

// Makes calls to the GPU of all that a frame consists of, the farthest first.
namespace Patches {

// Leaves out what nobody sees: what lies behind something solid, and the empty parts of pictures. Patches are cut where
// that saves much.
void LeaveOutHidden(std::vector<Patch>& patches, int width, int height);

// Patches that go to the GPU together: no more than an index of 16 bits can tell apart.
constexpr size_t mostInCall = 16384;
struct Call {
    Patch::Rules rules;
    std::vector<int> sources;
    std::vector<Patch::Corner> corners;
};
// As few as there can be of `mostSources` each. What doesn't overlap may change its order for that.
std::vector<Call> Group(const std::vector<Patch>& patches, int width, int height, size_t mostSources);

}  // namespace Patches
