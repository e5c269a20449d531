#pragma once

#include <algorithm>
#include <vector>

#include "engine/render/Atlas.h"

// A part of a row of pixels; nothing if it ends before it begins.
struct Stretch {
    float begin, end;

    static constexpr Stretch Nothing() { return {1e9f, -1e9f}; }
    static constexpr Stretch Everything() { return {-1e9f, 1e9f}; }
    constexpr Stretch Around(Stretch o) const { return {std::min(begin, o.begin), std::max(end, o.end)}; }
    constexpr Stretch Common(Stretch o) const { return {std::max(begin, o.begin), std::min(end, o.end)}; }
};

// How far a picture reaches from row to row, and where nothing shines through it.
class Outline {
public:
    Outline() = default;
    // The picture lies there on its sheet, in whose pixels everything else is given, too.
    Outline(const Atlas::Page& picture, int left, int top);

    // What is seen in any of the rows between those two, and a stretch that is solid in all of them.
    Stretch Seen(float from, float to) const;
    Stretch Solid(float from, float to) const;

private:
    struct Row {
        Stretch seen, solid;
    };
    size_t RowAt(float y) const;

    std::vector<Row> rows;  // each of some pixels' height
    int top = 0;
};
