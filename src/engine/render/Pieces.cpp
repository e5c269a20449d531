#include "engine/render/Pieces.h"

namespace Pieces {
namespace {

constexpr Box whole{{0, 0}, {1, 1}};

// Along one axis: where the picture is cut into parts, as shares of what is left of it in the atlas, and where those
// cuts come to lie.
struct Cuts {
    float share[4], place[4];
};

Cuts CutAxis(float size, float drawnMin, float drawnMax, float lower, float upper, float boxMin, float boxMax) {
    float room = boxMax - boxMin;
    float shrink = lower + upper > room ? room / (lower + upper) : 1;
    Cuts cuts;
    const float at[4] = {drawnMin * size, lower, size - upper, drawnMax * size};
    for (int i = 0; i < 4; i++) {
        float x = std::clamp(at[i], at[0], at[3]);
        cuts.share[i] = (x - at[0]) / (at[3] - at[0]);
        if (x <= lower)
            cuts.place[i] = boxMin + x * shrink;
        else if (x >= size - upper)
            cuts.place[i] = boxMax - (size - x) * shrink;
        else
            cuts.place[i] =
                boxMin + lower * shrink + (x - lower) / (size - lower - upper) * (room - (lower + upper) * shrink);
    }
    return cuts;
}

}  // namespace

void Stretch(const Sprite& sprite, const Box& box, std::vector<Quad>& quads) {
    quads.push_back({sprite.page, whole, {box.At(sprite.drawn.min), box.At(sprite.drawn.max)}, {}});
}

void Slice(const Sprite& sprite, const Box& box, std::vector<Quad>& quads) {
    const auto& [left, bottom, right, top] = sprite.border;
    const Box& drawn = sprite.drawn;
    Cuts x = CutAxis(sprite.size.x, drawn.min.x, drawn.max.x, left, right, box.min.x, box.max.x);
    Cuts y = CutAxis(sprite.size.y, drawn.min.y, drawn.max.y, bottom, top, box.min.y, box.max.y);
    for (int row = 0; row < 3; row++) {
        for (int column = 0; column < 3; column++) {
            Box part{{x.place[column], y.place[row]}, {x.place[column + 1], y.place[row + 1]}};
            if (part.max.x <= part.min.x || part.max.y <= part.min.y) continue;
            // Pages are stored from the top.
            Box uv{{x.share[column], 1 - y.share[row + 1]}, {x.share[column + 1], 1 - y.share[row]}};
            quads.push_back({sprite.page, uv, part, {}});
        }
    }
}

void Tile(const Sprite& sprite, const Box& box, const Box& seen, std::vector<Quad>& quads) {
    Vector2 size = sprite.size;
    if (size.x <= 0 || size.y <= 0 || !box.Overlaps(seen)) return;
    size_t first = quads.size();
    int left = int(std::max(0.f, std::floor((seen.min.x - box.min.x) / size.x)));
    int top = int(std::max(0.f, std::floor((box.max.y - seen.max.y) / size.y)));
    float right = std::min(seen.max.x, box.max.x), bottom = std::max(seen.min.y, box.min.y);
    for (int row = top; box.max.y - row * size.y > bottom; row++) {
        for (int column = left; box.min.x + column * size.x < right; column++) {
            Vector2 corner{box.min.x + column * size.x, box.max.y - (row + 1) * size.y};
            Stretch(sprite, {corner, corner + size}, quads);
        }
    }
    Cut(box, quads, first);
}

void Cut(const Box& box, std::vector<Quad>& quads, size_t first) {
    size_t kept = first;
    for (size_t i = first; i < quads.size(); i++) {
        Quad quad = quads[i];
        if (!quad.box.Overlaps(box)) continue;
        Box whole = quad.box, uv = quad.uv;
        quad.box = whole.Common(box);
        if (quad.box != whole) {
            Vector2 from = (quad.box.min - whole.min) / whole.Size(), to = (quad.box.max - whole.min) / whole.Size();
            quad.uv = {uv.At({from.x, 1 - to.y}), uv.At({to.x, 1 - from.y})};
        }
        quads[kept++] = quad;
    }
    quads.resize(kept);
}

}  // namespace Pieces
