#pragma once

#include "engine/numbers/Geometry.h"

// An upright piece of an atlas page, placed beside others of its kind: a glyph in a text, a tile in a map, an edge of a
// panel.
struct Quad {
    Box box;       // where it lies, y up, in the units of the whole it belongs to
    Box uv;        // the share of the page it shows, y down as the page is stored
    int page = 0;  // or Quad::Plain
    Color tint;

    static constexpr int Plain = -1;  // no picture: just the tint
};
