#include "engine/ui/Image.h"

#include <cmath>

#include "engine/data/Define.h"
#include "engine/render/Painter.h"
#include "engine/render/Pieces.h"

DEFINE_COMPONENT(Image)

static bool IsPanel(const Sprite& sprite) {
    const auto& [left, bottom, right, top] = sprite.border;
    return left + bottom + right + top > 0;
}

// A nearly empty bar has no room for its two ends. Rather than squeeze them, only the beginning of the first is shown.
static Box RoomForEnds(const Sprite& sprite, Box shown, const Box& whole, FillFrom from) {
    const Vector2 ends{sprite.border.left + sprite.border.right, sprite.border.bottom + sprite.border.top};
    const Vector2 least{std::min(ends.x, whole.Size().x), std::min(ends.y, whole.Size().y)};
    if (from == FillFrom::left) shown.max.x = std::max(shown.max.x, shown.min.x + least.x);
    if (from == FillFrom::right) shown.min.x = std::min(shown.min.x, shown.max.x - least.x);
    if (from == FillFrom::bottom) shown.max.y = std::max(shown.max.y, shown.min.y + least.y);
    if (from == FillFrom::top) shown.min.y = std::min(shown.min.y, shown.max.y - least.y);
    return shown;
}

void Image::SetSprite(Asset<Sprite> newSprite) {
    if (sprite == newSprite) return;
    sprite = newSprite;
    built = false;
    Object().ContentChanged();
}

void Image::SetFill(float share) {
    share = std::clamp(share, 0.f, 1.f);
    if (fill == share) return;
    fill = share;
    built = false;
}

Vector2 Image::ContentSize(float) const {
    if (!sprite) return {};
    const Sprite::Border& border = sprite->border;
    return IsPanel(*sprite) ? Vector2{border.left + border.right, border.bottom + border.top} : sprite->size;
}

void Image::Build(const Box& rect) {
    built = true;
    builtFor = rect;
    Box box = rect;
    if (keepAspect && sprite) {
        Vector2 room = rect.Size(), size = sprite->size;
        Vector2 half = size * std::min(room.x / size.x, room.y / size.y) * 0.5f;
        box = {rect.Center() - half, rect.Center() + half};
    }
    bool around = fillFrom >= FillFrom::clockwise;
    Box shown = box;
    Vector2 length = box.Size() * fill;
    if (fillFrom == FillFrom::left) shown.max.x = box.min.x + length.x;
    if (fillFrom == FillFrom::right) shown.min.x = box.max.x - length.x;
    if (fillFrom == FillFrom::bottom) shown.max.y = box.min.y + length.y;
    if (fillFrom == FillFrom::top) shown.min.y = box.max.y - length.y;

    pieces.clear();
    if (!sprite)
        pieces.push_back({Quad::Plain, {}, shown, {}});
    else if (tiled)
        Pieces::Tile(*sprite, box, shown, pieces);
    else if (IsPanel(*sprite) && !around)
        Pieces::Slice(*sprite, RoomForEnds(*sprite, shown, box, fillFrom), pieces);
    else
        Pieces::Stretch(*sprite, box, pieces);
    if (shown != box) Pieces::Cut(shown, pieces);
    reach = ReachOf(pieces);
}

void Image::Draw(const CanvasBrush& brush) {
    Box rect = Object().LocalRect();
    if (!built || rect != builtFor) Build(rect);
    if (fill < 1 && fillFrom >= FillFrom::clockwise)
        DrawAround(brush);
    else
        DrawPieces(pieces, reach, brush);
}

// Draws the part a clock's hand has passed, as triangles around the middle.
void Image::DrawAround(const CanvasBrush& brush) const {
    if (fill <= 0 || pieces.empty() || !brush.pose.Bounds(reach).Overlaps(brush.seen)) return;
    const Quad& whole = pieces.front();
    // Where a hand at this share of its way leaves the picture, as shares of the picture.
    auto edge = [&](float share) -> Vector2 {
        float angle = share * 6.2831853f;
        Vector2 hand{std::sin(angle), std::cos(angle)};
        if (fillFrom == FillFrom::counterclockwise) hand.x = -hand.x;
        return Vector2{0.5f, 0.5f} + hand * (0.5f / std::max(std::abs(hand.x), std::abs(hand.y)));
    };
    auto corner = [&](Vector2 share) {
        return Painter::Corner{whole.box.At(share), whole.uv.At({share.x, 1 - share.y})};
    };
    if (brush.cut) {
        brush.painter.BeginMask();
        brush.painter.Fill(brush.seen, {}, {});
        brush.painter.BeginMasked();
    }
    Color color = TintFor(brush);
    float from = 0;
    for (float to : {0.125f, 0.375f, 0.625f, 0.875f, 1.f}) {
        to = std::min(to, fill);
        Painter::Corner end = corner(edge(to));
        brush.painter.Draw({corner({0.5f, 0.5f}), corner(edge(from)), end, end}, whole.page, brush.pose, color,
                           material.get());
        if (to == fill) break;
        from = to;
    }
    if (brush.cut) brush.painter.EndMask();
}
