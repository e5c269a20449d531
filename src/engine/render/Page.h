#pragma once

#include <algorithm>
#include <cstdint>
#include <vector>

// One page of the atlas: pictures or glyphs side by side. Its pixels are red, green, blue and alpha, a byte each, the
// colours already multiplied by the alpha, in rows from the top.
struct Page {
    int width = 0, height = 0;
    std::vector<uint8_t> pixels;

    // What was written since the painter last looked, in pixels from the upper left.
    struct Part {
        int left = 0, top = 0, right = 0, bottom = 0;
    } changed;

    // To be called after writing pixels of a page that may be on the screen already.
    void Touch(int x, int y, int partWidth, int partHeight) {
        if (changed.right == changed.left) changed = {x, y, x, y};
        changed = {std::min(changed.left, x), std::min(changed.top, y), std::max(changed.right, x + partWidth),
                   std::max(changed.bottom, y + partHeight)};
    }
};
