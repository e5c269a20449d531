#pragma once

#include <string>

#include "engine/render/TextLayout.h"
#include "engine/ui/Content.h"
#include "engine/ui/Graphic.h"

// A text on a canvas, with the tags of RichText. Setting what it shows already costs nothing.
class Text : public Graphic, public Content {
public:
    Text() { catchesPointers = false; }

    const std::string& GetText() const { return text; }
    void SetText(std::string_view newText);
    float FontSize() const { return size; }
    void SetFontSize(float newSize);
    void SetColor(Color newColor);
    // While it types itself: how many of its characters are shown; -1 for all, as of every new text.
    int VisibleCharacters() const { return visible; }
    void SetVisibleCharacters(int count);
    int CharacterCount() const;

    // What it needs in one line, or where lines may be this wide.
    Vector2 PreferredSize(float width = 1e9f) const;
    Vector2 ContentSize(float width) const override { return PreferredSize(wrap ? width : 1e9f); }
    // Its letters in their places, from the lower left corner of its rect.
    const TextLayout& Layout() const;

    void Draw(const CanvasBrush& brush) override;

private:
    TextStyle Style() const;
    void Changed();

    std::string text, font = "main";
    float size = 28, minSize = 0;
    Color color, outlineColor = TextStyle().outlineColor;
    float outline = 0, drop = 0;  // shares of the size
    float lineSpacing = 1;
    TextAlign align = TextAlign::center;
    TextVerticalAlign verticalAlign = TextVerticalAlign::middle;
    TextOverflow overflow = TextOverflow::overflow;
    bool wrap = true, rich = true;
    int visible = -1;

    mutable TextLayout layout;
    mutable Vector2 room;  // that it is laid out for
    mutable Box reach;
    mutable bool laidOut = false;
    mutable float pixelsPerUnit = 1;
    mutable float measuredWidth = -1;  // what `measured` is for, or -1
    mutable Vector2 measured;

    FIELDS(text, font, size, minSize, color, outlineColor, outline, drop, lineSpacing, align, verticalAlign, overflow,
           wrap, rich, visible)
    COMPONENT(Text, Graphic)
};
