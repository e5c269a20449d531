#include "engine/render/Outline.h"

namespace {

constexpr int rowHeight = 4;

}  // namespace

Outline::Outline(const Atlas::Page& picture, int left, int top) : top(top) {
    // Beyond its edges a picture goes on as it ends there.
    auto stretch = [&](int begin, int end) {
        if (begin >= end) return Stretch::Nothing();
        return Stretch{begin == 0 ? -1e9f : float(left + begin), end == picture.width ? 1e9f : float(left + end)};
    };
    for (int y = 0; y < picture.height; y++) {
        const uint8_t* alpha = &picture.pixels[size_t(y) * picture.width * 4 + 3];
        int seenBegin = picture.width, seenEnd = 0, solidBegin = 0, solidEnd = 0;
        for (int x = 0, solidSince = 0; x < picture.width; x++) {
            if (alpha[x * 4] > 0) seenBegin = std::min(seenBegin, x), seenEnd = x + 1;
            if (alpha[x * 4] < 255) solidSince = x + 1;
            if (x + 1 - solidSince > solidEnd - solidBegin) solidBegin = solidSince, solidEnd = x + 1;
        }
        if (y % rowHeight == 0) rows.push_back({Stretch::Nothing(), Stretch::Everything()});
        Row& row = rows.back();
        row.seen = row.seen.Around(stretch(seenBegin, seenEnd));
        row.solid = row.solid.Common(stretch(solidBegin, solidEnd));
    }
}

Stretch Outline::Seen(float from, float to) const {
    Stretch seen = Stretch::Nothing();
    for (size_t row = RowAt(from); row <= RowAt(to); row++) seen = seen.Around(rows[row].seen);
    return seen;
}

Stretch Outline::Solid(float from, float to) const {
    Stretch solid = Stretch::Everything();
    for (size_t row = RowAt(from); row <= RowAt(to); row++) solid = solid.Common(rows[row].solid);
    return solid;
}

size_t Outline::RowAt(float y) const {
    return size_t(std::clamp(int(y - top) / rowHeight, 0, int(rows.size()) - 1));
}
