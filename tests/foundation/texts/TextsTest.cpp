#include "foundation/texts/D.h"
#include "foundation/texts/Language.h"
#include "foundation/texts/Texts.h"
#include "tests/ExpectError.h"
#include "tests/foundation/NewPlayer.h"

namespace {

using Texts = NewPlayer;

TEST_F(Texts, FillTheirGapsInOrder) {
    EXPECT_EQ(ReplaceWith("$ of $", 3, 5), "3 of 5");
    EXPECT_EQ(ReplaceWith("$ and $", "$10"), "$10 and $");
    EXPECT_EQ(ReplaceWith("$, $", "$10", BigDouble(2)), "$10, 2");
    EXPECT_EQ(ReplaceWith("x", 1), "x");
    ExpectError("Amount of $ characters and params are not equal! input: $ of, args: [3, 5]");
    EXPECT_EQ(ReplaceWith("$ of", true, 3, 5), "3 of");
}

TEST_F(Texts, ChangeTheCaseOfAllLetters) {
    struct {
        std::string (*change)(std::string_view);
        std::string from, to;
    } cases[] = {{ToUpperFirst, "français", "Français"},
                 {ToUpperFirst, "ÉTÉ", "Été"},
                 {ToUpperFirst, "日本語", "日本語"},
                 {ToUpperFirst, "", ""},
                 {ToTitleCase, "the öre of A NASA miner’s dream", "The Öre Of A NASA Miner’s Dream"},
                 {ToSeparatedWords, "MineShopUpgrade", "mine shop upgrade"},
                 {ToLower, "ÄÖ× Œ", "äö× œ"}};
    for (const auto& c : cases) EXPECT_EQ(c.change(c.from), c.to);
}

TEST_F(Texts, AddAnSOnlyInEnglish) {
    EXPECT_EQ(ToPluralEN("coin", 2) + ToPluralEN("coin", 1) + ToPluralEN("boss", 2) + ToPluralEN("", 2),
              "coinscoinboss");
    Localization::SetCurrentLanguage(Language::Finnish);
    EXPECT_EQ(ToPluralEN("coin", 2), "coin");
}

TEST_F(Texts, BreakIntoRowsByLetters) {
    EXPECT_EQ(AddNewLines("aa bb cc", 6), "aa bb\ncc");
    EXPECT_EQ(AddNewLines("ää öö öö", 6), "ää öö\nöö");
    EXPECT_EQ(AddNewLines("a b\nc d e f", 2), "a b\nc d e f");
    EXPECT_EQ(AddNewLines("extraordinary ore", 6), "extraordinary\nore");
    EXPECT_EQ(Wrap(" ää  öö\nöö extraordinary ", 6), "ää  öö\nöö\nextraordinary");
    EXPECT_EQ(Wrap("extraordinary ore", 6, true), "extrao\nrdinar\ny ore");
}

TEST_F(Texts, AreColouredForTheLog) {
    std::vector<std::string> lines;
    Log::Listen([&](Log::Level, const std::string& line) { lines.push_back(line); });
    D::LogGreen("abc");
    D::Log(5, Color{1, 0, 0});
    D::LogWarning("hot", Color{2, 0.5f, -1});
    Log::Listen(nullptr);
    EXPECT_THAT(lines, testing::ElementsAre("<color=#00FF00>abc</color>", "5", "<color=#FF8000>hot</color>"));
    EXPECT_EQ(12 % Colorize("red"), "<color=red>12</color>");
}

}  // namespace
