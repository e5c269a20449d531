#include "engine/render/TextLayout.h"

#include "engine/app/Log.h"
#include "engine/data/Utf8.h"
#include "engine/render/Font.h"
#include "engine/render/GlyphPages.h"
#include "tests/engine/files/TempFolder.h"

namespace {

// The text with a bar where a line ends.
std::string Lines(const std::string& text, float width, TextStyle style = {.align = TextAlign::left}) {
    style.rich = false;
    TextLayout layout;
    layout.Set(text, style, {width, 1000});
    std::string lines;
    std::string_view rest = text;
    for (size_t i = 0; !rest.empty(); ++i) {
        if (i > 0 && layout.carets[i].foot.y < layout.carets[i - 1].foot.y) lines += "|";
        Utf8::Append(lines, Utf8::Next(rest));
    }
    return lines;
}

Box Bounds(const TextLayout& layout) {
    Box bounds = layout.quads.at(0).box;
    for (const Quad& quad : layout.quads) bounds = bounds.Around(quad.box);
    return bounds;
}

}  // namespace

TEST(TextLayoutTest, BreaksLinesByTheRulesOfEachLanguage) {
    const std::tuple<std::string, float, std::string> cases[] = {
        {"The carts roll down", 130, "The carts |roll down"},
        {"A well-known miner", 110, "A well-|known |miner"},
        {"Verbesserungsvorschlag", 150, "Verbesserun|gsvorschlag"},
        {"one\n\ntwo", 500, "one\n|\n|two"},
        {"ab 12\u202F345\u00A0€", 100, "ab |12\u202F345\u00A0€"},
        {"Du café : oui", 95, "Du |café : |oui"},
        {"鉱山を掘る。", 140, "鉱山を|掘る。"},
        {"注文は8\u00A0×\u00A0鉱石。", 150, "注文は|8\u00A0×\u00A0鉱石。"},
        {"「速く」「速く」", 120, "「速く」|「速く」"},
        {"岩にさわったことはありません。", 230, "岩に|さわったことは|ありません。"},
        {"お金はハトには伝えました。", 190, "お金は|ハトには|伝えました。"},
        {"フレンドのIDを入力", 190, "フレンドの|IDを入力"},
        {"金庫を温めています", 170, "金庫を|温めています"},
        {"続きはお支払い後", 130, "続きは|お支払い|後"},
        {"for 1h 10m each", 110, "for |1h 10m |each"},
        {"5월 6일", 70, "5월 |6일"},
        {"残り1時間 10分", 165, "残り|1時間 10分"},
        {"キャッチ", 90, "キャッ|チ"},
        {"광부들은 밤낮으로", 150, "광부들은 |밤낮으로"},
    };
    for (auto& [text, width, lines] : cases) EXPECT_EQ(Lines(text, width), lines);
    EXPECT_EQ(Lines("The carts roll down", 130, {.wrap = false}), "The carts roll down");

    const char* words = "Visit our page and get a reward for the trip";
    EXPECT_EQ(Lines(words, 330), "Visit our page and get a |reward for the trip");
    EXPECT_EQ(Lines(words, 480), "Visit our page and get |a reward for the trip") << "no word is left alone";
    EXPECT_EQ(Lines(words, 330, {}), "Visit our page and get |a reward for the trip") << "centred, they share evenly";
    EXPECT_EQ(Lines(std::string("Well?\n\n") + words, 480, {}),
              "Well?\n|\n|Visit our page and get |a reward for the trip");

    auto height = [](const char* text) { return TextLayout::Measure(text, {}, 130).y; };
    EXPECT_GT(height("The <nobr>carts roll</nobr> down"), height("The carts roll down"));
}

TEST(TextLayoutTest, KeepsTextInItsRoom) {
    const std::string text = "Every miner of this town digs for gold from morning to night";
    Box room{{0, 0}, {200, 70}};
    auto inside = [&](const TextLayout& layout) {
        Box bounds = Bounds(layout);
        return bounds.min.x > -1 && bounds.max.x < 201 && bounds.min.y > -1 && bounds.max.y < 71;
    };
    TextLayout layout;
    layout.Set(text, {}, room.Size());
    EXPECT_FALSE(inside(layout));
    size_t all = layout.quads.size();

    TextLayout truncated, ellipsis, oneLine, small;
    truncated.Set(text, {.overflow = TextOverflow::truncate}, room.Size());
    ellipsis.Set(text, {.overflow = TextOverflow::ellipsis}, room.Size());
    oneLine.Set(text, {.overflow = TextOverflow::ellipsis, .wrap = false}, room.Size());
    small.Set(text, {.minSize = 8}, room.Size());
    for (auto* kept : {&truncated, &ellipsis, &oneLine, &small}) EXPECT_TRUE(inside(*kept));
    EXPECT_LT(truncated.quads.size(), all);
    EXPECT_LT(oneLine.quads.size(), ellipsis.quads.size());
    EXPECT_EQ(small.quads.size(), all);
    EXPECT_LT(small.fontSize, 28);
    EXPECT_GT(small.fontSize, 14) << "smaller than need be";

    // What fits is never cut.
    TextLayout whole;
    whole.Set("Gold", {.minSize = 8, .overflow = TextOverflow::ellipsis, .wrap = false},
              TextLayout::Measure("Gold", {}));
    EXPECT_EQ(whole.quads.size(), 4u);
    EXPECT_EQ(whole.fontSize, 28);
}

TEST(TextLayoutTest, AlignsBothWays) {
    for (int x : {0, 1, 2})
        for (int y : {0, 1, 2}) {
            TextLayout layout;
            layout.Set("Haul\nH", {.align = TextAlign(x), .verticalAlign = TextVerticalAlign(y)}, {300, 200});
            Vector2 middle = Bounds(layout).Center();
            Vector2 expected{x == 0   ? layout.size.x / 2
                             : x == 1 ? 150
                                      : 300 - layout.size.x / 2,
                             y == 0   ? 200 - layout.size.y / 2
                             : y == 1 ? 100
                                      : layout.size.y / 2};
            EXPECT_NEAR(middle.x, expected.x, 2) << x;
            EXPECT_NEAR(middle.y, expected.y, 2) << y;
        }
}

TEST(TextLayoutTest, KeepsGapsOpenBetweenOutlines) {
    // The free room between two letters.
    auto gap = [](const std::string& text, float outline) {
        TextLayout layout;
        layout.Set(text, {.size = 40, .outline = outline}, {500, 100});
        const auto& quads = layout.quads;  // outlines come first
        return quads.at(outline > 0 ? 3 : 1).box.min.x - quads.at(outline > 0 ? 2 : 0).box.max.x;
    };
    for (const char* text : {"H H", "H\u00A0H"}) {
        // Both outlines are 4 units wide.
        EXPECT_GT(gap(text, 0.1f) - 8, gap(text, 0) / 2) << text;
    }
}

TEST(TextLayoutTest, TypesItselfWithoutMoving) {
    const std::string text = "<color=red>Dig</color> <b>deeper</b> and deeper";
    TextLayout whole, typed;
    whole.Set(text, {.outline = 0.1f}, {150, 100});
    ASSERT_EQ(whole.characters, 21);
    size_t last = 0;
    for (int visible = 0; visible <= whole.characters; ++visible) {
        typed.Set(text, {.outline = 0.1f, .visible = visible}, {150, 100});
        EXPECT_GE(typed.quads.size(), last);
        last = typed.quads.size();
        for (const Quad& quad : typed.quads)
            EXPECT_TRUE(std::any_of(whole.quads.begin(), whole.quads.end(),
                                    [&](const Quad& other) { return other.box == quad.box && other.uv == quad.uv; }));
    }
    EXPECT_EQ(last, whole.quads.size());
}

TEST(TextLayoutTest, FindsTheCaretByTouch) {
    TextLayout layout;
    layout.Set("<b>\nab", {.align = TextAlign::left, .rich = false}, {300, 100});
    ASSERT_EQ(layout.carets.size(), 7u);
    for (int i = 0; i < 7; ++i) {
        auto [foot, height] = layout.carets[i];
        EXPECT_EQ(layout.CaretAt(foot + Vector2{1, height / 2}), i);
    }
    EXPECT_EQ(layout.CaretAt({299, 99}), 3);
    EXPECT_EQ(layout.CaretAt({299, 1}), 6);
    layout.Set("", {.rich = false}, {300, 100});
    EXPECT_EQ(layout.carets.size(), 1u);
}

TEST(FontTest, HelpsOutWhereAFaceLacksALetter) {
    const Font& font = Font::Get();
    for (char32_t letter : U"Ääöåéßçñœ€„“«»¿¡…−–’鉱を「」ー！광뷁")
        EXPECT_TRUE(!letter || font.HasGlyph(letter)) << unsigned(letter);
    EXPECT_FALSE(font.HasGlyph(U'😀'));
    EXPECT_GT(font.Draw(U'광', 30, {}).box.Size().x, 15);
}

TEST(FontTest, NamesBrokenFaces) {
    std::string log;
    Log::Listen([&](Log::Level, const std::string& line) { log += line; });
    TempFolder folder;
    Files::Write(folder / "1-torn.ttf", "this is no font");
    Font font(folder);
    Log::Listen(nullptr);
    EXPECT_THAT(log, testing::HasSubstr("1-torn.ttf"));
    TextLayout layout;
    layout.Set("Still <b>here</b>", {.font = &font, .outline = 0.1f}, {100, 100});
    EXPECT_TRUE(layout.quads.empty());
}

TEST(GlyphPagesTest, GrowingTextsDontFillTheMemory) {
    std::set<int> pages;
    unsigned before = GlyphPages::Generation();
    for (float size = 100; size < 300; size += 1.7f) {
        GlyphPages::Trim();
        TextLayout layout;
        layout.Set("1234567890 鉱山", {.size = size, .outline = 0.1f}, {500, 100});
        EXPECT_EQ(layout.generation, GlyphPages::Generation());
        for (const Quad& quad : layout.quads) pages.insert(quad.page);
    }
    EXPECT_NE(GlyphPages::Generation(), before);
    EXPECT_LT(pages.size(), 12u);
}
