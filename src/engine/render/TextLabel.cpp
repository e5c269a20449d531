#include "engine/render/TextLabel.h"

#include <cmath>

#include "engine/data/Define.h"
#include "engine/render/Camera.h"
#include "engine/render/Font.h"
#include "engine/render/GlyphPages.h"
#include "engine/render/Painter.h"

DEFINE_COMPONENT(TextLabel)

void TextLabel::SetText(std::string newText) {
    if (text == newText) return;
    text = std::move(newText);
    laidOut = false;
    ForgetBounds();
}

void TextLabel::SetFontSize(float newSize) {
    if (fontSize == newSize) return;
    fontSize = newSize;
    laidOut = false;
    ForgetBounds();
}

void TextLabel::LayOut() const {
    if (laidOut && layout.generation == GlyphPages::Generation()) return;
    TextStyle style;
    style.font = &Font::Get(font);
    style.size = fontSize;
    style.color = color;
    style.outlineColor = outlineColor;
    style.outline = outline;
    style.align = align;
    style.wrap = room.x > 0;
    style.pixelsPerUnit = pixelsPerUnit;
    layout.Set(text, style, room);
    laidOut = true;
}

Box TextLabel::WorldBounds() const {
    const Matrix& matrix = Object().ToWorld();
    if (room.x > 0) return matrix.Bounds({room * -0.5f, room * 0.5f});
    LayOut();
    Vector2 reach = layout.size * 0.5f;
    // It hangs on its left, middle or right.
    float middle = align == TextAlign::left ? reach.x : align == TextAlign::right ? -reach.x : 0;
    return matrix.Bounds({{middle - reach.x, -reach.y}, {middle + reach.x, reach.y}});
}

void TextLabel::Draw(Painter& painter, const Camera& camera) {
    if (tint.a <= 0) return;
    // Letters are drawn anew only when the camera has come much nearer or gone much farther.
    const Matrix& matrix = Object().ToWorld();
    float scale = std::max(std::hypot(matrix.xy, matrix.yy) * camera.PixelsPerUnit(), 1.f);
    float step = std::exp2(std::ceil(std::log2(scale) * 2) / 2);
    if (step != pixelsPerUnit) pixelsPerUnit = step, laidOut = false;
    LayOut();
    painter.Draw(layout.quads, matrix * Matrix{1, 0, 0, 1, -room.x / 2, -room.y / 2}, tint);
}
