#pragma once

#include "engine/numbers/Geometry.h"

// An upright piece of a picture or of a page of letters, placed beside others of its kind: a letter in a text, a tile
// in a map, an edge of a panel.
struct Quad {
    int page = 0;  // or Quad::Plain
    Box uv;        // the share of the page it shows, y down as the page is stored
    Box box;       // where it lies, y up, in the units of the whole it belongs to
    Color color{};

    static constexpr int Plain = -1;  // no picture, just the colour
};
