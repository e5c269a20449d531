#include "engine/render/RichText.h"

#include <charconv>
#include <set>

#include "engine/app/Log.h"
#include "engine/data/Parsing.h"
#include "engine/data/Utf8.h"
#include "engine/render/Atlas.h"

namespace RichText {
namespace {

constexpr char literally = '\x1B';  // what follows it is shown as it is

constexpr char32_t picture = 0xFFFC, arrow = U'→';

// A tag taken apart: `<name=value>` or `<name attribute=value>`, and the same closing.
struct Tag {
    std::string_view name, attribute, value;
    bool closing = false;
};

Tag TakeApart(std::string_view text) {
    Tag tag;
    if (text.starts_with('/')) tag.closing = true, text.remove_prefix(1);
    size_t equals = text.find('=');
    if (equals != std::string_view::npos) {
        tag.value = Trim(text.substr(equals + 1));
        text = text.substr(0, equals);
        char first = tag.value.empty() ? 0 : tag.value.front();
        if (tag.value.size() > 1 && (first == '"' || first == '\'') && tag.value.back() == first)
            tag.value = tag.value.substr(1, tag.value.size() - 2);
    }
    size_t space = std::min(text.find(' '), text.size());
    tag.name = text.substr(0, space);
    tag.attribute = Trim(text.substr(space));
    return tag;
}

const Sprite* FindPicture(std::string_view value) {
    std::optional<int> number = ParseNumber<int>(value);
    if (const Sprite* found = number ? Atlas::InText(*number) : Atlas::Find(value)) return found;
    static std::set<std::string, std::less<>> reported;
    if (reported.emplace(value).second) Log::Error("a text shows the picture \"{}\", which doesn't exist", value);
    return &Atlas::Placeholder();
}

// Reads a text from left to right; tags of different kinds may overlap.
class Reader {
public:
    Text Read(std::string_view text) {
        result.characters.reserve(text.size());
        result.styles.emplace_back();
        while (!text.empty()) {
            if (text[0] == literally && text.size() > 1) {
                text.remove_prefix(1);
                Add(Utf8::Next(text));
            } else if (size_t end = text[0] == '<' ? text.find_first_of("<>", 1) : text.npos;
                       end != text.npos && text[end] == '>' && Apply(TakeApart(text.substr(1, end - 1)))) {
                text.remove_prefix(end + 1);
            } else if (text.starts_with("->")) {
                text.remove_prefix(2);
                Add(arrow, Atlas::InText(arrow));
            } else {
                char32_t letter = Utf8::Next(text);
                Add(letter, letter < 0x80 ? nullptr : Atlas::InText(letter));
            }
        }
        return std::move(result);
    }

private:
    void Add(char32_t letter, const Sprite* sprite = nullptr) {
        result.characters.push_back({letter, sprite, uint16_t(result.styles.size() - 1)});
    }

    // Says no to what is no tag, so that it is shown.
    bool Apply(const Tag& tag) {
        if (tag.closing) return Close(tag.name);
        bool named = (tag.name == "s" && tag.attribute == "color") || (tag.name == "sprite" && tag.attribute == "name");
        if (!tag.attribute.empty() && !named) return false;
        Style style = result.styles.back();
        if (tag.name == "br" || tag.name == "sprite") {
            if (tag.name == "sprite" && tag.value.empty()) return false;
            if (tag.name == "br")
                Add('\n');
            else
                Add(picture, FindPicture(tag.value));
            return true;
        }
        if (tag.name == "color") {
            style.color = ParseColor(tag.value);
            if (!style.color) return false;
        } else if (tag.name == "size") {
            if (!ReadSize(tag.value, style)) return false;
        } else if (tag.name == "s") {
            style.struck = true;
            style.strike = ParseColor(tag.value);
        } else if (tag.name == "b") {
            style.bold = true;
        } else if (tag.name == "i") {
            style.italic = true;
        } else if (tag.name == "nobr") {
            style.unbroken = true;
        } else {
            return false;
        }
        open.push_back({tag.name, result.styles.back()});
        result.styles.push_back(style);
        return true;
    }

    static bool ReadSize(std::string_view value, Style& style) {
        float size = 0;
        auto [end, error] = std::from_chars(value.data(), value.data() + value.size(), size);
        std::string_view rest(end, value.data() + value.size() - end);
        if (error != std::errc() || !(size > 0) || !(rest.empty() || rest == "%")) return false;
        style.absolute = rest.empty();
        style.size = style.absolute ? size : size / 100;
        return true;
    }

    // Takes back what the last tag of this name changed, and only that.
    bool Close(std::string_view name) {
        static constexpr std::string_view names[] = {"color", "size", "s", "b", "i", "nobr"};
        if (std::find(std::begin(names), std::end(names), name) == std::end(names)) return false;
        auto last = std::find_if(open.rbegin(), open.rend(), [&](const Open& tag) { return tag.name == name; });
        if (last == open.rend()) return true;  // closing what isn't open changes nothing
        Style style = result.styles.back();
        const Style& before = last->before;
        if (name == "color") style.color = before.color;
        if (name == "size") style.size = before.size, style.absolute = before.absolute;
        if (name == "s") style.struck = before.struck, style.strike = before.strike;
        if (name == "b") style.bold = before.bold;
        if (name == "i") style.italic = before.italic;
        if (name == "nobr") style.unbroken = before.unbroken;
        open.erase(std::next(last).base());
        result.styles.push_back(style);
        return true;
    }

    struct Open {
        std::string_view name;
        Style before;
    };
    std::vector<Open> open;
    Text result;
};

}  // namespace

Text Parse(std::string_view text) {
    return Reader().Read(text);
}

Text Plain(std::string_view text) {
    Text plain;
    plain.styles.emplace_back();
    while (!text.empty()) plain.characters.push_back({Utf8::Next(text)});
    return plain;
}

std::string Escape(std::string_view text) {
    std::string escaped;
    while (!text.empty()) {
        char32_t letter = Utf8::Next(text);
        if (letter < ' ') continue;
        if (letter == '<' || letter == '>' || letter >= 0x80) escaped += literally;
        Utf8::Append(escaped, letter);
    }
    return escaped;
}

std::string Unescape(std::string_view text) {
    std::string plain(text);
    std::erase(plain, literally);
    return plain;
}

std::optional<Color> ParseColor(std::string_view text) {
    // Named ones are the game's own colours, which go well with its panels.
    static constexpr std::pair<std::string_view, Color> names[] = {
        {"white", Color::Hex(0xFFFFFFFF)},  {"black", Color::Hex(0x1D2233FF)},  {"grey", Color::Hex(0xA9B3C4FF)},
        {"gray", Color::Hex(0xA9B3C4FF)},   {"red", Color::Hex(0xFF9C8AFF)},    {"green", Color::Hex(0x8CE07EFF)},
        {"blue", Color::Hex(0x8CC4FAFF)},   {"yellow", Color::Hex(0xFFD98AFF)}, {"orange", Color::Hex(0xF5B13DFF)},
        {"purple", Color::Hex(0xDDA8FFFF)}, {"brown", Color::Hex(0xDDAA7AFF)}};
    for (auto& [name, color] : names)
        if (name == text) return color;
    return ParseHexColor(text);
}

}  // namespace RichText
