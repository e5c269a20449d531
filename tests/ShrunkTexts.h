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

// Those on the screen now, or also those that lists would have to be moved for.
inline std::vector<ShrunkText> FindShrunkTexts(bool outOfSightToo = false) {
    std::vector<ShrunkText> shrunk;
    for (const Ref<Text>& text : World::FindAll<Text>()) {
        GameObject& object = text->Object();
        const Ref<Canvas> canvas = Canvas::Around(object);
        if (!canvas || text->GetText().empty()) continue;
        const Vector2 middle = canvas->ToScreen(object.ToWorld().Bounds(object.LocalRect()).Center());
        if (!outOfSightToo && !Canvas::SafeArea().Contains(middle)) continue;
        const int percent = int(std::lround(100 * text->Layout().fontSize / text->FontSize()));
        // Letters come in steps of size, so that a few percent say nothing.
        if (percent < 97) shrunk.push_back({object.Path(), text->GetText(), percent});
    }
    return shrunk;
}
