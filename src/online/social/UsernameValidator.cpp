#include "online/social/UsernameValidator.h"

#include <locale.h>
#include <wctype.h>

#include "engine/data/Utf8.h"
#include "engine/render/Font.h"

namespace {

// Of any script.
bool IsLetterOrDigit(char32_t letter) {
    static const locale_t unicode = newlocale(LC_CTYPE_MASK, "C.UTF-8", nullptr);
    return iswalnum_l(static_cast<wint_t>(letter), unicode);
}

std::u32string LettersOf(std::string_view text) {
    std::u32string letters;
    while (!text.empty()) letters += Utf8::Next(text);
    return letters;
}

}  // namespace

bool UsernameValidator::IsAllowedNonLetterOrDigit(char32_t letter) {
    return letter == ' ' || letter == '-' || letter == '_' || letter == '.';
}

char32_t UsernameValidator::Validate(const std::string& text, int caret, char32_t letter) {
    if (!IsLetterOrDigit(letter) && !IsAllowedNonLetterOrDigit(letter)) return 0;
    if (!Font::Get().HasGlyph(letter)) return 0;
    std::u32string letters = LettersOf(text);
    if (letters.size() >= MAX_USERNAME_LENGTH) return 0;
    if (letter == ' ' && (caret == 0 || letters.at(caret - 1) == ' ')) return 0;
    return letter;
}
