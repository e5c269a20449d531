#include "engine/render/RichText.h"

#include "engine/data/Utf8.h"

namespace {

// Writes out what is shown; where the look changes, the new one stands in braces.
std::string Shown(const RichText::Text& text) {
    auto hex = [](Color color) {
        return fmt::format("#{:02x}{:02x}{:02x}{:02x}", std::lround(color.r * 255), std::lround(color.g * 255),
                           std::lround(color.b * 255), std::lround(color.a * 255));
    };
    std::string shown, last = "{}";
    for (const RichText::Character& character : text.characters) {
        const RichText::Style& style = text.styles.at(character.style);
        std::string look = "{";
        if (style.color) look += hex(*style.color);
        if (style.absolute) look += fmt::format("size{}", style.size);
        if (!style.absolute && style.size != 1) look += fmt::format("x{}", style.size);
        for (auto [on, name] : {std::pair(style.bold, "b"), std::pair(style.italic, "i"), std::pair(style.struck, "s"),
                                std::pair(style.unbroken, "n")})
            if (on) look += name;
        if (style.strike) look += hex(*style.strike);
        look += "}";
        if (look != last) shown += look;
        last = look;
        Utf8::Append(shown, character.letter);
    }
    return shown;
}

}  // namespace

TEST(RichTextTest, ReadsTags) {
    const std::pair<std::string, std::string> cases[] = {
        {"plain ä 鉱 광", "plain ä 鉱 광"},
        {"<color=#24F668>a</color>b", "{#24f668ff}a{}b"},
        {"<color=\"#24F66880\">a</color=\"green\">b", "{#24f66880}a{}b"},
        {"<color=white>a<color='#000000'>b</color>c</color>d", "{#ffffffff}a{#000000ff}b{#ffffffff}c{}d"},
        {"<b>a<color=white>b</b>c</color>d", "{b}a{#ffffffffb}b{#ffffffff}c{}d"},
        {"<size=85%>a<size=40>b</size>c</size>d", "{x0.85}a{size40}b{x0.85}c{}d"},
        {"<i>a</i><nobr>b c</nobr><s>d</s>", "{i}a{n}b c{s}d"},
        {"<s color=#24F668>9</s>8", "{s#24f668ff}9{}8"},
        {"a<br>b\nc", "a\nb\nc"},
        {"a</b>c", "ac"},
        {"x1 -> <b>x10</b>", "x1 → {b}x10"},
        // Shown as they are.
        {"a < b > c <3 <> <foo> <color=> <color=blurple> <size=-2> <size=2x> </foo>",
         "a < b > c <3 <> <foo> <color=> <color=blurple> <size=-2> <size=2x> </foo>"},
        {"1 < 2 <b>3", "1 < 2 {b}3"},
        {"<b", "<b"},
        {"<", "<"},
        {"\xff\xe3\x81", "\uFFFD\uFFFD\uFFFD"},
    };
    for (auto& [source, shown] : cases) EXPECT_EQ(Shown(RichText::Parse(source)), shown) << source;
}

TEST(RichTextTest, EscapedNamesCarryNoTags) {
    for (std::string name : {"<color=red>Bob</color>", "<sprite=0>", "100 § <", "a->b", "<<b>", "鉱<br>", "\x1B<b>x"}) {
        std::string visible = name[0] == '\x1B' ? name.substr(1) : name;
        RichText::Text text = RichText::Parse("<i>" + RichText::Escape(name) + "</i>!");
        EXPECT_EQ(Shown(text), "{i}" + visible + "{}!") << name;
        for (auto& character : text.characters) EXPECT_FALSE(character.sprite) << name;
    }
}
