#include "online/cloud/store/CloudChecks.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/data/Parsing.h"
#include "engine/data/Utf8.h"
#include "engine/files/Files.h"
#include "engine/render/FontLetters.h"
#include "online/cloud/store/CloudTopic.h"

namespace CloudChecks {
namespace {

CloudRefusal Wrong(const char* name, const std::string& why) {
    return {400, std::string(name) + " is " + why};
}

bool IsLetterOrDigit(char c) {
    return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9');
}

// Letters of all languages may. Signs that give orders to whoever shows them may not, nor what can't be seen.
bool MayStandInName(char32_t letter) {
    if (letter < 0x80) {
        return IsLetterOrDigit(static_cast<char>(letter)) || letter == ' ' || letter == '-' || letter == '_' ||
               letter == '.';
    }
    constexpr std::pair<char32_t, char32_t> unfit[] = {
        {0x80, 0xA0},     {0xAD, 0xAD},     {0x61C, 0x61C},   {0x180E, 0x180E}, {0x2000, 0x206F},
        {0x3000, 0x3000}, {0xE000, 0xF8FF}, {0xFEFF, 0xFEFF}, {0xFFF0, 0xFFFF}, {0xE0000, 0x10FFFF}};
    return std::ranges::none_of(unfit, [&](auto range) { return letter >= range.first && letter <= range.second; });
}

}  // namespace

const DataNode& Member(const DataNode& object, const char* name) {
    const DataNode* member = object.Find(name);
    if (!member) throw Wrong(name, "missing");
    return *member;
}

std::string Text(const DataNode& object, const char* name, std::size_t most) {
    const DataNode& node = Member(object, name);
    const std::string& text = node.Text();
    // PostgreSQL has no texts with a zero in them.
    if (!node.IsText() || text.empty() || text.size() > most || text.find('\0') != text.npos) {
        throw Wrong(name, "no text of 1 to " + std::to_string(most) + " bytes");
    }
    return text;
}

bool IsId(const std::string& text) {
    const auto mayStand = [](char c) { return IsLetterOrDigit(c) || c == '-' || c == '_'; };
    return !text.empty() && text.size() <= 64 && std::ranges::all_of(text, mayStand);
}

std::string Id(const DataNode& object, const char* name) {
    const std::string id = Text(object, name, 64);
    if (!IsId(id)) throw Wrong(name, "no id");
    return id;
}

std::string PublicName(const DataNode& object, const char* name) {
    const std::string text(Trim(Text(object, name, 200)));
    if (!IsPublicName(text)) throw Wrong(name, "no name of 1 to 18 letters");
    if (!CanBeShown(text)) throw Wrong(name, "in letters that the game can't show");
    return text;
}

bool CanBeShown(const std::string& text) {
    static const FontLetters font(Files::AssetPath("fonts/main"));
    constexpr std::u32string_view spaces = U" \n\u00A0\u202F\u3000";  // the French put narrow ones before some marks
    for (std::string_view rest = text; !rest.empty();) {
        const char32_t letter = Utf8::Next(rest);
        if (spaces.find(letter) == spaces.npos && !font.Has(letter)) return false;
    }
    return true;
}

bool IsPublicName(const std::string& text) {
    for (std::string_view rest = text; !rest.empty();) {
        if (!MayStandInName(Utf8::Next(rest))) return false;
    }
    const int length = Utf8::LengthInUtf16(text);
    return length >= 1 && length <= 18;
}

std::string Look(const DataNode& object) {
    constexpr std::size_t mostParts = 8;
    const DataNode& look = Member(object, "look");
    bool fits = look.IsObject() && look.Children().size() <= mostParts;
    for (const auto& [category, item] : look.Children()) fits = fits && IsId(category) && IsId(item.Text());
    if (!fits) throw Wrong("look", "no look");
    return look.ToJson();
}

double Number(const DataNode& object, const char* name) {
    const DataNode& node = Member(object, name);
    if (!node.IsNumber() || !std::isfinite(node.Number())) throw Wrong(name, "no number");
    return node.Number();
}

long long Count(const DataNode& object, const char* name, long long most) {
    const DataNode& node = Member(object, name);
    if (!node.IsInteger() || node.Integer() < 0 || node.Integer() > most) {
        throw Wrong(name, "no whole number from 0 to " + std::to_string(most));
    }
    return node.Integer();
}

}  // namespace CloudChecks
