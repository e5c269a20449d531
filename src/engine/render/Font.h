#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/numbers/Geometry.h"

// One letter as it lies on a glyph page. Lengths are in pixels, y up, from the pen's place on the base line.
struct Glyph {
    int page = 0;
    Box uv;
    Box box;
};

// A typeface for all languages of the game: a main face, and faces that help out, in their order, where it lacks a
// letter. A folder holds one font: its files in the order of their names.
class Font {
public:
    // How a letter is drawn, apart from its size.
    struct Look {
        bool bold = false, italic = false;
        float outline = 0;  // pixels that it is fattened by on every side, to lie behind the letter itself

        bool operator==(const Look&) const = default;
    };

    explicit Font(const std::string& folder);
    ~Font();
    Font(const Font&) = delete;

    // The font in this folder, read when first asked for. A broken one is logged, and draws nothing.
    static const Font& Get(const std::string& folder);

    // Whether the main face or one that helps out can draw this letter.
    bool HasGlyph(char32_t letter) const;

    // In shares of the font's size: how far the pen moves on, and the main face's height above and below the base line.
    float Advance(char32_t letter) const;
    float Kerning(char32_t left, char32_t right) const;
    float Ascent() const;
    float Descent() const;
    float CapHeight() const;

    // The letter drawn `pixels` high. Sizes are rounded to steps, so the box is only near to the size asked for when
    // that is large.
    Glyph Draw(char32_t letter, float pixels, const Look& look) const;

private:
    struct Faces;
    std::unique_ptr<Faces> faces;
};
