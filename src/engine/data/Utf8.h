#pragma once

#include <string>
#include <string_view>

// Texts are stored as UTF-8, in which a letter takes one to four bytes.
namespace Utf8 {

constexpr char32_t broken = 0xFFFD;  // what is read where the bytes make no letter

// Takes the first letter off `text`, which mustn't be empty.
inline char32_t Next(std::string_view& text) {
    auto byte = [&](size_t i) { return i < text.size() ? static_cast<unsigned char>(text[i]) : 0u; };
    unsigned first = byte(0);
    int length = first < 0x80 ? 1 : first >= 0xC2 && first < 0xE0 ? 2 : first >= 0xE0 && first < 0xF0 ? 3 : 4;
    char32_t letter = length == 1 ? first : first & (0xFF >> (length + 1));
    bool whole = first < 0x80 || (first >= 0xC2 && first < 0xF5);
    for (int i = 1; i < length && whole; ++i) {
        whole = (byte(i) & 0xC0) == 0x80;
        letter = letter << 6 | (byte(i) & 0x3F);
    }
    constexpr char32_t least[] = {0, 0, 0x80, 0x800, 0x10000};
    if (!whole || letter < least[length] || letter > 0x10FFFF || (letter >= 0xD800 && letter < 0xE000)) {
        text.remove_prefix(1);
        return broken;
    }
    text.remove_prefix(length);
    return letter;
}

inline int Length(std::string_view text) {
    int letters = 0;
    for (; !text.empty(); ++letters) Next(text);
    return letters;
}

// As languages count them that store texts in units of two bytes: some rare letters are two.
inline int LengthInUtf16(std::string_view text) {
    int units = 0;
    while (!text.empty()) units += Next(text) > 0xFFFF ? 2 : 1;
    return units;
}

inline void Append(std::string& text, char32_t letter) {
    if (letter < 0x80) {
        text += char(letter);
        return;
    }
    int more = letter < 0x800 ? 1 : letter < 0x10000 ? 2 : 3;
    text += char((0xFF00 >> (more + 1) & 0xFF) | letter >> 6 * more);
    while (more-- > 0) text += char(0x80 | (letter >> 6 * more & 0x3F));
}

}  // namespace Utf8
