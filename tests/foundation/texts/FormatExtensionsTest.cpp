#include "foundation/texts/FormatExtensions.h"

#include "foundation/texts/Language.h"
#include "tests/ExpectError.h"
#include "tests/foundation/NewPlayer.h"

namespace {

using Formats = NewPlayer;

TEST_F(Formats, BigNumbers) {
    struct {
        BigDouble value;
        std::string text, scientific;
    } cases[] = {
        {0, "0", "0"},
        {-0.3, "0", "0"},
        {999999, "999,999", "999,999"},
        {999999.4, "999,999", "999,999"},
        {2.5, "3", "3"},
        {1000000, "1.00M", "1E+6"},
        {1234567, "1.23M", "1.23E+6"},
        {-2500000, "-2.50M", "-2.5E+6"},
        {999999999, "1000.00M", "10E+8"},
        {1.5e12, "1.50T", "1.5E+12"},
        {1e15, "1.00aa", "1E+15"},
        {{1, 90}, "1.00az", "1E+90"},
        {{1.15, 95}, "115.00ba", "1.15E+95"},
        {{1, 2040}, "1.00zz", "1E+2040"},
        {{1, 2043}, "1.00aaa", "1E+2043"},
        {std::numeric_limits<double>::infinity(), "Infinity", "Infinity"},
    };
    for (const auto& c : cases) {
        FormatExtensions::useScientificNotation = false;
        EXPECT_EQ(Format(c.value), c.text);
        FormatExtensions::useScientificNotation = true;
        EXPECT_EQ(Format(c.value), c.scientific);
    }
    FormatExtensions::useScientificNotation = false;
    EXPECT_EQ(Format(1500, 1, 1000), "1.5K");
    // An exact half is rounded up in size.
    EXPECT_EQ(Format(12.25e6, 1) + Format(-12.25e6, 1), "12.3M-12.3M");
}

TEST_F(Formats, EveryTypeWithItsPrefix) {
    FormatExtensions::useMetricSystem = true;
    struct {
        double value;
        FormatType type;
        std::string plain, prefixed;
    } cases[] = {
        {2, FormatType::Number, "2", "x2"},
        {1.25, FormatType::DecimalPlaces1, "1.3", "x1.3"},
        {1234.4, FormatType::DecimalPlaces2, "1,234", "x1,234"},
        {0.5, FormatType::Percentage, "50", "50%"},
        {12.5, FormatType::Percentage, "1,250", "1,250%"},
        {1.25, FormatType::MultiplierPercentageAddition, "25", "+25%"},
        {0.1, FormatType::PercentageAddition, "10", "+10%"},
        {0.1, FormatType::PercentageSubtraction, "10", "-10%"},
        {7, FormatType::Addition, "7", "+7"},
        {7, FormatType::Subtraction, "7", "-7"},
        {60, FormatType::Time, "1m 0s", "+1m 0s"},
        {12.34, FormatType::Distance, "12.3 m", "+12.3 m"},
        {-5, FormatType::Speed, "-5.0 km/h", "-5.0 km/h"},
        {20, FormatType::Temperature, "20 °C", "+20 °C"},
        {2.5, FormatType::None, "2.5", "2.5"},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(Format(c.value, c.type), c.plain) << EnumName(c.type);
        EXPECT_EQ(Format(c.value, c.type, {}, true), c.prefixed) << EnumName(c.type);
    }
    FormatExtensions::useMetricSystem = false;
    EXPECT_EQ(FormatDistance(12.34f), "40.5 ft");
    EXPECT_EQ(FormatSpeed(100, 0), "62 mph");
    EXPECT_EQ(FormatTemperature(20), "68.0 °F");
}

TEST_F(Formats, Percentages) {
    struct {
        double share;
        std::string text;
    } cases[] = {{0.03, "3"},     {0.25, "25.0"}, {1, "100"},      {2.5, "250.0"},
                 {12.5, "1,250"}, {-0.5, "-50"},  {7.99999, "800"}};
    for (const auto& c : cases) EXPECT_EQ(FormatPercentage(c.share), c.text);
    EXPECT_EQ(FormatWithDecimalPlaces(1.5, 2, true) + FormatWithDecimalPlaces(10, 2, true), "1.510");
    for (const auto& [growth, text] : {std::pair(0.025, "+2.5%"), std::pair(0.05, "+5%")}) {
        const auto type = FormatType::PercentageAddition;
        EXPECT_EQ(Format(growth, type, DecimalsOfGrowth(growth, type), true), text);
    }
}

TEST_F(Formats, Durations) {
    struct {
        double seconds;
        std::string text, short_;
    } cases[] = {{-5, "0s", "0s"},          {0, "0s", "0s"},        {59, "59s", "59s"},
                 {59.2, "1m 0s", "1m"},     {3600, "1h 0m", "1h"},  {12000, "3h 20m", "3h 20m"},
                 {90061, "1d 1h", "1d 1h"}, {86400, "1d 0h", "1d"}, {86399 * 1e6, "999988d 10h", "999988d 10h"}};
    for (const auto& c : cases) {
        EXPECT_EQ(FormatTime(c.seconds, false), c.text);
        EXPECT_EQ(FormatTime(c.seconds), c.short_);
    }
    EXPECT_EQ(FormatTimeDigital(3725), "1:02:05");
    EXPECT_EQ(FormatTimeDigital(90000.9), "25:00:00");
    Localization::SetCurrentLanguage(Language::Finnish);
    EXPECT_EQ(FormatTime(3600, false) + FormatTime(3600, false, false), "1t 0min1h 0m");
}

TEST_F(Formats, BoostedGains) {
    EXPECT_EQ(FormatBoostedGain(1500, 1), "+1.5K");
    EXPECT_EQ(FormatBoostedGain(10, 1.5f), "+10<size=85%> <color=#E88B4D>(x1.50)</color>");
}

TEST_F(Formats, RomanNumerals) {
    EXPECT_EQ(ToRomanNumeral(1994) + ToRomanNumeral(3999), "MCMXCIVMMMCMXCIX");
    for (int number : {0, 4000}) {
        ExpectError("is not a valid Roman numeral");
        EXPECT_EQ(ToRomanNumeral(number), Format(number));
    }
}

}  // namespace
