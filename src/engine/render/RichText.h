#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/numbers/Geometry.h"

struct Sprite;

// Text with tags, as the game's texts are written:
//   <color=#24F668> <color=#24F66880> <color=green> </color>    <size=85%> <size=40> </size>
//   <b> <i> <s> <s color=#24F668> <nobr>, each with its closing tag    <br>
//   <sprite=3> <sprite name="icons/coin">    § for the flames, -> for an arrow
// A value may stand in quotes. What isn't one of these is shown as it is written.
namespace RichText {

// How a stretch of text differs from the label's own look.
struct Style {
    std::optional<Color> color;
    std::optional<Color> strike;  // of the line through struck letters, if not theirs
    float size = 1;               // a share of the label's size, or, if `absolute`, canvas units
    bool absolute = false;
    bool bold = false, italic = false, struck = false, unbroken = false;
};

// One thing that is shown: a letter or an inline picture.
struct Character {
    char32_t letter = 0;
    const Sprite* sprite = nullptr;
    uint16_t style = 0;  // which of the text's styles
};

struct Text {
    std::vector<Character> characters;
    std::vector<Style> styles;
};

Text Parse(std::string_view text);
// The same without tags: each letter of `text` is shown, as in a text field.
Text Plain(std::string_view text);

// Makes any text, such as a player's name, harmless to put between tags: it is shown letter by letter.
std::string Escape(std::string_view text);
// As it was before, for a text field.
std::string Unescape(std::string_view text);

// "#24F668", "#24F66880" or a name such as "green".
std::optional<Color> ParseColor(std::string_view text);

}  // namespace RichText
