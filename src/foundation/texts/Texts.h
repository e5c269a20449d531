#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "foundation/texts/ToText.h"

// Fills the gaps of a text, in order: each "$" is one. What is put into one is never a gap itself.
std::string FillGaps(std::string_view text, const std::vector<std::string>& fillings, bool logMissing = false);
template <class... Args>
std::string ReplaceWith(std::string_view text, const Args&... args) {
    return FillGaps(text, {ToText(args)...});
}
// The same, but with `logMissing` an argument for which there is no gap is an error.
template <class... Args>
std::string ReplaceWith(std::string_view text, bool logMissing, const Args&... args) {
    return FillGaps(text, {ToText(args)...}, logMissing);
}

// These know the letters of all the game's languages.
std::string ToLower(std::string_view text);
std::string ToUpper(std::string_view text);
// "Suomi": the first letter large and all others small.
std::string ToUpperFirst(std::string_view text);
// "Mine Shop": so every word, but for those that are all capitals.
std::string ToTitleCase(std::string_view text);
// "mine shop upgrade", from "MineShopUpgrade".
std::string ToSeparatedWords(std::string_view text);

// "Level 12": a word of the game, by its key, and behind it a number.
std::string NumberedText(std::string_view key, int number);

// Adds an "s" for more than one, while the game speaks English.
std::string ToPluralEN(std::string_view text, double count);

// Breaks one line into rows of so many characters; only longer words stick out. A text with line breaks of its own
// stays as it is.
std::string AddNewLines(std::string_view text, int maxRowLength);
// The same for any text, its own line breaks being mere blanks. Longer words can be broken too.
std::string Wrap(std::string_view text, int maxLineLength, bool breakLongWords = false);

// What a form sends to a server, one field a line: "name: value".
std::string ToStringFields(const std::map<std::string, std::string>& form);
