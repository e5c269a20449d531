#include "foundation/texts/Texts.h"

#include "engine/app/Log.h"
#include "engine/data/Parsing.h"
#include "engine/data/Utf8.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Language.h"
#include "foundation/texts/LetterCase.h"
#include "foundation/texts/Localization.h"

namespace {

using namespace LetterCase;

// The text with each letter changed by `change`, which is told whether it is the first one.
template <class Change>
std::string Changed(std::string_view text, Change change) {
    std::string changed;
    for (bool first = true; !text.empty(); first = false) Utf8::Append(changed, change(Utf8::Next(text), first));
    return changed;
}

}  // namespace

std::string FillGaps(std::string_view text, const std::vector<std::string>& fillings, bool logMissing) {
    std::string filled;
    std::string_view rest = text;
    for (const std::string& filling : fillings) {
        std::size_t gap = rest.find('$');
        if (gap != rest.npos) {
            filled.append(rest.substr(0, gap)).append(filling);
            rest.remove_prefix(gap + 1);
        } else if (logMissing) {
            Log::Error("Amount of $ characters and params are not equal! input: {}, args: {}", text,
                       ToStringRow(fillings));
        }
    }
    return filled.append(rest);
}

std::string ToLower(std::string_view text) {
    return Changed(text, [](char32_t letter, bool) { return Lower(letter); });
}

std::string ToUpper(std::string_view text) {
    return Changed(text, [](char32_t letter, bool) { return Upper(letter); });
}

std::string ToUpperFirst(std::string_view text) {
    return Changed(text, [](char32_t letter, bool first) { return first ? Upper(letter) : Lower(letter); });
}

std::string ToTitleCase(std::string_view text) {
    std::string titled, word;
    auto endWord = [&] {
        titled += ToUpper(word) == word ? word : ToUpperFirst(word);
        word.clear();
    };
    while (!text.empty()) {
        char32_t letter = Utf8::Next(text);
        bool inWord = IsCapital(letter) || IsSmall(letter) || letter == U'ß' || letter == U'\'' || letter == U'’';
        if (!inWord) endWord();
        Utf8::Append(inWord ? word : titled, letter);
    }
    endWord();
    return titled;
}

std::string ToSeparatedWords(std::string_view text) {
    std::string words;
    while (!text.empty()) {
        char32_t letter = Utf8::Next(text);
        if (IsCapital(letter) && !words.empty()) words += ' ';
        Utf8::Append(words, Lower(letter));
    }
    return words;
}

std::string NumberedText(std::string_view key, int number) {
    return Localization::FromKey(key) + " " + Format(number);
}

std::string ToPluralEN(std::string_view text, double count) {
    bool plural = count > 1 && !text.empty() && !text.ends_with('s');
    return std::string(text) + (plural && Localization::CurrentLanguage() == Language::English ? "s" : "");
}

std::string AddNewLines(std::string_view text, int maxRowLength) {
    if (text.find('\n') != text.npos) return std::string(text);
    std::string rows;
    int rowLength = 0;
    for (bool first = true;; first = false) {
        std::size_t end = text.find(' ');
        std::string_view word = text.substr(0, end);
        int length = Utf8::Length(word);
        if (!first && rowLength + length < maxRowLength) {
            if (rowLength > 0) {
                rows += ' ';
                ++rowLength;
            }
        } else if (!first) {
            rows += '\n';
            rowLength = 0;
        }
        rows += word;
        rowLength += length;
        if (end == text.npos) return rows;
        text.remove_prefix(end + 1);
    }
}

std::string Wrap(std::string_view text, int maxLineLength, bool breakLongWords) {
    if (maxLineLength <= 0) return std::string(text);
    auto isBlank = [](char32_t letter) { return letter == ' ' || (letter >= '\t' && letter <= '\r'); };
    std::string wrapped;
    std::u32string line;
    std::size_t lastGap = 0;  // behind a word of the line; 0 if it has no other one yet
    auto endLine = [&](std::size_t length) {
        for (char32_t letter : line.substr(0, length)) Utf8::Append(wrapped, letter);
        line.erase(0, length);
        line.erase(0, std::ranges::find_if_not(line, isBlank) - line.begin());
        lastGap = 0;
    };
    for (text = Trim(text); !text.empty();) {
        char32_t letter = Utf8::Next(text);
        if (isBlank(letter) && !line.empty() && !isBlank(line.back())) lastGap = line.size();
        line += letter;
        if (isBlank(letter) || std::ssize(line) <= maxLineLength || (lastGap == 0 && !breakLongWords)) continue;
        endLine(lastGap > 0 ? lastGap : maxLineLength);
        wrapped += '\n';
    }
    endLine(line.size());
    return wrapped;
}

std::string ToStringFields(const std::map<std::string, std::string>& form) {
    std::string lines;
    for (const auto& [name, value] : form) lines += name + ": " + value + "\n";
    return lines;
}
