#pragma once

#include <cstdint>

#include "engine/numbers/Geometry.h"

// Letters are drawn once for each size they are seen in, white, onto pages like those of the Atlas, and are coloured
// when the text is drawn. These pages fill up while the game runs. When too many sizes have been seen all of them are
// forgotten and the texts on the screen are laid out anew.
namespace GlyphPages {

// Page numbers from here on belong to letters, lower ones to the Atlas.
constexpr int first = 1 << 16;
constexpr int width = 1024, height = 1024;

inline bool IsGlyphPage(int page) {
    return page >= first;
}

// The whole page as it is now: premultiplied pixels of four bytes, the top row first.
const uint8_t* Pixels(int page);

// Rows that were written since they were last asked for; `end` is one past the last. None if both are equal.
struct Rows {
    int begin = 0, end = 0;
};
Rows TakeChanges(int page);
// All rows that hold letters.
Rows Written(int page);

// Where a letter lies.
struct Place {
    int page = 0;
    Box uv;
};
// Adds one, given how much of each pixel it covers, from the top row, `pitch` bytes apart.
Place Add(int width, int height, const uint8_t* coverage, int pitch);

// The painter calls this when a frame begins, before any text is drawn. A text that was laid out under another
// generation than the present one must be laid out again, because its letters are gone.
void Trim();
unsigned Generation();

}  // namespace GlyphPages
