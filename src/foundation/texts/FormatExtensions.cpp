#include "foundation/texts/FormatExtensions.h"

#include <cmath>

#include "engine/app/Log.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"
#include "foundation/time/DateTime.h"
#include "platform/Device.h"

namespace FormatExtensions {
PerRun<bool> useScientificNotation;
PerRun<bool> useMetricSystem(Device::UsesMetric());
}  // namespace FormatExtensions

namespace {

enum class Thousands { Plain, Grouped };

std::string Digits(double value, int decimals, Thousands thousands = Thousands::Plain) {
    double scaled = std::round(std::abs(value) * std::pow(10, decimals));
    if (!(scaled < 1e18)) return BigDouble(value).ToString();
    auto left = static_cast<std::uint64_t>(scaled);
    bool negative = value < 0 && left > 0;

    char text[64];
    char *end = text + sizeof text, *at = end;
    for (int place = -decimals; place <= 0 || left > 0; ++place, left /= 10) {
        if (place == 0 && decimals > 0) *--at = '.';
        if (place > 0 && place % 3 == 0 && thousands == Thousands::Grouped) *--at = ',';
        *--at = static_cast<char>('0' + left % 10);
    }
    if (negative) *--at = '-';
    return {at, end};
}

// 1 is "a", 26 "z", 27 "aa".
std::string NumToLetters(std::int64_t value) {
    std::string letters;
    for (--value; value >= 0; value = value / 26 - 1)
        letters.insert(letters.begin(), static_cast<char>('a' + value % 26));
    return letters;
}

std::string GetLetter(std::int64_t thousands) {
    constexpr const char* firstLetters[] = {"", "K", "M", "B", "T"};
    if (thousands < 5) return firstLetters[std::max<std::int64_t>(thousands, 0)];
    return NumToLetters(thousands + 22);
}

std::string WithUnit(float value, int decimals, bool addPrefix, const char* unit) {
    return (addPrefix && value >= 0 ? "+" : "") + Digits(value, decimals) + " " + unit;
}

std::string TextOfType(BigDouble val, FormatType type, std::optional<int> decimals, bool addPrefix) {
    switch (type) {
        case FormatType::Number:
        case FormatType::Addition:
        case FormatType::Subtraction:
            return Format(val, decimals.value_or(2));
        case FormatType::Time:
            return FormatTime(val.ToFloat(), false);
        case FormatType::DecimalPlaces1:
            return FormatWithDecimalPlaces(val, 1);
        case FormatType::DecimalPlaces2:
            return FormatWithDecimalPlaces(val, 2);
        case FormatType::MultiplierPercentageAddition:
            return FormatPercentage((val - 1).ToDouble(), decimals.value_or(0));
        case FormatType::Percentage:
        case FormatType::PercentageAddition:
        case FormatType::PercentageSubtraction:
            return FormatPercentage(val.ToDouble(), decimals.value_or(0));
        case FormatType::Distance:
            return FormatDistance(val.ToFloat(), decimals.value_or(1), addPrefix);
        case FormatType::Speed:
            return FormatSpeed(val.ToFloat(), decimals.value_or(1), addPrefix);
        case FormatType::Temperature:
            return FormatTemperature(val.ToFloat(), decimals.value_or(0), addPrefix);
        case FormatType::None:
            break;
    }
    return val.ToString();
}

}  // namespace

std::string Format(BigDouble val, int decimalPlaces, double useLettersAfter) {
    if (val.IsNaN() || val.IsInfinity()) return val.ToString();
    if (BigDouble::Abs(val) < useLettersAfter) return Digits(val.ToDouble(), 0, Thousands::Grouped);
    if (FormatExtensions::useScientificNotation) return val.ToScientific(decimalPlaces);
    std::int64_t thousands = val.Exponent() / 3;
    double shown = val.Mantissa() * std::pow(10, val.Exponent() - thousands * 3);
    return Digits(shown, decimalPlaces) + GetLetter(thousands);
}

std::string Format(BigDouble val, FormatType type, std::optional<int> decimalPlaces, bool addPrefix) {
    std::string text = TextOfType(val, type, decimalPlaces, addPrefix);
    if (!addPrefix) return text;
    switch (type) {
        case FormatType::Number:
        case FormatType::DecimalPlaces1:
        case FormatType::DecimalPlaces2:
            return "x" + text;
        case FormatType::Percentage:
            return text + "%";
        case FormatType::Time:
        case FormatType::Addition:
            return "+" + text;
        case FormatType::Subtraction:
            return "-" + text;
        case FormatType::MultiplierPercentageAddition:
        case FormatType::PercentageAddition:
            return "+" + text + "%";
        case FormatType::PercentageSubtraction:
            return "-" + text + "%";
        default:
            return text;
    }
}

std::optional<int> DecimalsOfGrowth(double val, FormatType type) {
    if (type != FormatType::Percentage && type != FormatType::PercentageAddition) return {};
    return std::fmod(std::round(val * 1000), 10) == 0 ? 0 : 1;
}

std::string MuotoileLuku(std::int64_t luku) {
    if (luku < 100'000'000) return Digits(luku, 0, Thousands::Grouped);
    if (luku < 1'000'000'000) return Digits(luku / 1e6, 2) + "M";
    if (luku < 10'000'000'000'000) return Digits(luku / 1e9, 2) + "B";
    return Digits(luku / 1e12, 2) + "T";
}

std::string FormatWithDecimalPlaces(BigDouble val, int decimalPlaces, bool ignoreTrailingZeroes) {
    if (val >= 1000) return Format(val);
    std::string text = Digits(val.ToDouble(), decimalPlaces);
    if (ignoreTrailingZeroes && decimalPlaces > 0) {
        text.erase(text.find_last_not_of('0') + 1);
        if (text.ends_with('.')) text.pop_back();
    }
    return text;
}

std::string FormatPercentage(double percentage, std::optional<int> decimalPlaces) {
    if (percentage > 9.999) return Format(percentage * 100, decimalPlaces.value_or(0));
    // Rounded as it will be read: 7.99999 is a whole 800, without decimals.
    int decimals = std::fmod(std::round(percentage * 1000), 1000) < 50 ? 0 : 1;
    return Digits(percentage * 100, std::max(decimalPlaces.value_or(decimals), 0));
}

std::string FormatTime(double seconds, bool removeTrailingZeros, bool localize) {
    struct Unit {
        std::int64_t seconds;
        const char *key, *letter;
    };
    static constexpr Unit units[] = {{86400, "day", "d"}, {3600, "hour", "h"}, {60, "minute", "m"}, {1, "second", "s"}};
    if (std::isnan(seconds)) seconds = 0;
    auto left = static_cast<std::int64_t>(std::ceil(std::clamp(seconds, -1.0, 1e18)));
    if (left < 0) return "0" + Localization::FromKey("second");

    auto write = [&](const Unit& unit, std::int64_t count) {
        return fmt::format("{}{}", count, localize ? Localization::FromKey(unit.key) : unit.letter);
    };
    const Unit* largest = units;
    while (largest->seconds > 1 && left < largest->seconds) ++largest;
    std::string text = write(*largest, left / largest->seconds);
    if (largest->seconds == 1) return text;
    const Unit& next = largest[1];
    std::int64_t rest = left % largest->seconds / next.seconds;
    return rest == 0 && removeTrailingZeros ? text : text + " " + write(next, rest);
}

std::string FormatTimeDigital(double seconds) {
    auto whole = static_cast<std::int64_t>(std::clamp(seconds, 0.0, 1e18));
    return fmt::format("{}:{:02}:{:02}", whole / 3600, whole / 60 % 60, whole % 60);
}

std::string FormatDate(const DateTime& date) {
    // Day, month and year, by the numbers of languages.
    constexpr const char* patterns[] = {"{1}/{0}/{2}",       "{0}.{1}.{2}",       "{0:02}/{1:02}/{2}",
                                        "{0:02}.{1:02}.{2}", "{0:02}/{1:02}/{2}", "{0}/{1}/{2}",
                                        "{0:02}/{1:02}/{2}", "{2}/{1:02}/{0:02}", "{2}. {1}. {0}."};
    const int language = std::max(static_cast<int>(Localization::CurrentLanguage()), 0);
    return fmt::format(fmt::runtime(patterns[language]), date.Day(), date.Month(), date.Year());
}

std::string FormatMoment(const DateTime& time) {
    const DateTime local = time.ToLocal();
    const double days = std::round((DateTime::LocalNow().Date() - local.Date()) / 86400);
    const std::string day = days == 0   ? Localization::FromKey("today")
                            : days == 1 ? Localization::FromKey("yesterday")
                                        : FormatDate(local);
    const int minutes = static_cast<int>(local.TimeOfDay() / 60);
    return fmt::format("{}, {}:{:02}", day, minutes / 60, minutes % 60);
}

std::string FormatMonthAndDay(const DateTime& date) {
    return ReplaceWith(Localization::FromKey(fmt::format("month {}", date.Month())), date.Day());
}

std::string ToStringElapsed(double seconds) {
    for (auto [unit, worth] : {std::pair{"ns", 1e-9}, {"µs", 1e-6}, {"ms", 1e-3}}) {
        if (seconds < worth * 1000) return Digits(seconds / worth, 2) + " " + unit;
    }
    if (seconds < 60) return fmt::format("{} s", seconds);
    constexpr std::int64_t parts = 10'000'000;
    std::int64_t all = std::llround(seconds * parts), whole = all / parts, days = whole / 86400;
    std::string text = days > 0 ? fmt::format("{}.", days) : "";
    text += fmt::format("{:02}:{:02}:{:02}", whole / 3600 % 24, whole / 60 % 60, whole % 60);
    return all % parts == 0 ? text : text + fmt::format(".{:07}", all % parts);
}

std::string FormatDistance(float meters, int decimalPlaces, bool addPrefix) {
    if (FormatExtensions::useMetricSystem) return WithUnit(meters, decimalPlaces, addPrefix, "m");
    return WithUnit(meters * 3.281f, decimalPlaces, addPrefix, "ft");
}

std::string FormatSpeed(float kph, int decimals, bool addPrefix) {
    if (FormatExtensions::useMetricSystem) return WithUnit(kph, decimals, addPrefix, "km/h");
    return WithUnit(kph * 0.621371f, decimals, addPrefix, "mph");
}

std::string FormatTemperature(float celsius, int decimals, bool addPrefix) {
    if (FormatExtensions::useMetricSystem) return WithUnit(celsius, decimals, addPrefix, "°C");
    return WithUnit(celsius * 9 / 5 + 32, decimals, addPrefix, "°F");
}

std::string FormatWithColorcode(std::string_view str, std::string_view colorcode) {
    return fmt::format("<color=#{}>{}</color>", colorcode, str);
}

std::string FormatBoostedGain(const BigDouble& gain, float boost) {
    std::string text = "+" + Format(gain, 1, 1000);
    if (boost > 1) {
        text += "<size=85%> " + FormatWithColorcode("(x" + FormatWithDecimalPlaces(boost, 2) + ")", "E88B4D");
    }
    return text;
}

std::string ToRomanNumeral(int number) {
    static constexpr std::pair<int, const char*> symbols[] = {
        {1000, "M"}, {900, "CM"}, {500, "D"}, {400, "CD"}, {100, "C"}, {90, "XC"}, {50, "L"},
        {40, "XL"},  {10, "X"},   {9, "IX"},  {5, "V"},    {4, "IV"},  {1, "I"}};
    if (number <= 0 || number >= 4000) {
        Log::Error("{} is not a valid Roman numeral. Number must be between 1 and 3999.", number);
        return Format(number);
    }
    std::string numeral;
    for (const auto& [value, symbol] : symbols) {
        for (; number >= value; number -= value) numeral += symbol;
    }
    return numeral;
}
