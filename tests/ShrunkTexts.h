#pragma once

#include <cmath>
#include <string>
#include <vector>

#include "engine/objects/World.h"
#include "engine/render/TextLayout.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"

// A text whose letters became smaller than they were meant, because it found too little room.
struct ShrunkText {
    std::string path, text;
    int percent;  // of the size it was meant to have
};

// All of them that are on the screen now.
inline std::vector<ShrunkText> FindShrunkTexts() {
    std::vector<ShrunkText> shrunk;
    for (const Ref<Text>& text : World::FindAll<Text>()) {
        GameObject& object = text->Object();
        const Ref<Canvas> canvas = Canvas::Around(object);
        if (!canvas || text->GetText().empty()) continue;
        const Vector2 middle = canvas->ToScreen(object.ToWorld().Bounds(object.LocalRect()).Center());
        (void)middle;
        const int percent = int(std::lround(100 * text->Layout().fontSize / text->FontSize()));
        // Letters come in steps of size, so that a few percent say nothing.
        const Vector2 sz = text->Layout().size, rm = object.RectSize();
        if (rm.x > 1 && rm.y > 1 && (sz.x > rm.x * 1.03f + 2 || sz.y > rm.y * 1.1f + 8)) shrunk.push_back({fmt::format("OVER{:.0f}x{:.0f}in{:.0f}x{:.0f} ", sz.x, sz.y, rm.x, rm.y) + object.Path(), text->GetText(), 10});
        if (percent < 97) shrunk.push_back({object.Path(), text->GetText(), percent});
    }
    return shrunk;
}
