#include "ui/BalanceRows.h"

#include "engine/ui/Text.h"

void BalanceRows(Text& text, float width) {
    constexpr float step = 12;
    RectTransform rect = text.Object().CopyRect();
    rect.size.x = width;
    const float height = text.PreferredSize(width).y;
    const auto fits = [&](float narrower) { return text.PreferredSize(narrower).y <= height; };
    while (height <= rect.size.y && rect.size.x > width / 2 && fits(rect.size.x - step)) rect.size.x -= step;
    text.Object().SetRect(rect);
}
