#include "engine/numbers/BigDouble.h"

#include <fmt/format.h>

#include <algorithm>
#include <charconv>
#include <ostream>
#include <stdexcept>

#define TEN_POWERS(tens)                                                                                    \
    1e##tens##0, 1e##tens##1, 1e##tens##2, 1e##tens##3, 1e##tens##4, 1e##tens##5, 1e##tens##6, 1e##tens##7, \
        1e##tens##8, 1e##tens##9

constinit const double BigDouble::powersOfTen[309] = {
    TEN_POWERS(0),  TEN_POWERS(1),  TEN_POWERS(2),  TEN_POWERS(3),  TEN_POWERS(4),  TEN_POWERS(5),  TEN_POWERS(6),
    TEN_POWERS(7),  TEN_POWERS(8),  TEN_POWERS(9),  TEN_POWERS(10), TEN_POWERS(11), TEN_POWERS(12), TEN_POWERS(13),
    TEN_POWERS(14), TEN_POWERS(15), TEN_POWERS(16), TEN_POWERS(17), TEN_POWERS(18), TEN_POWERS(19), TEN_POWERS(20),
    TEN_POWERS(21), TEN_POWERS(22), TEN_POWERS(23), TEN_POWERS(24), TEN_POWERS(25), TEN_POWERS(26), TEN_POWERS(27),
    TEN_POWERS(28), TEN_POWERS(29), 1e300,          1e301,          1e302,          1e303,          1e304,
    1e305,          1e306,          1e307,          1e308};

namespace {

constexpr double infinity = std::numeric_limits<double>::infinity();

// All of `text` as a number, or nothing. No locale, and nothing but digits, a sign and a point.
template <class T>
std::optional<T> ReadAll(std::string_view text) {
    if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
    if (text.find_first_not_of("-.0123456789") != text.npos) return {};
    T value;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    if (error != std::errc() || end != text.data() + text.size()) return {};
    return value;
}

// Nearly every number of the game was once written with a few digits, and binary fractions miss those by a hair:
// 11 × 11 gives a mantissa of 1.2100000000000002. One so close to 14 digits is taken for them, given as a whole number;
// others give 0.
double ShortDigits(double mantissa) {
    constexpr double dropsFraction = 0x1.8p52;
    double digits = mantissa * 1e13 + dropsFraction - dropsFraction;
    return std::abs(digits / 1e13 - mantissa) <= std::abs(mantissa) * 5e-16 ? digits : 0;
}

}  // namespace

// Right to the last digit where the power of ten is one that a double holds exactly.
double BigDouble::Scaled(double value, int64_t exponent) {
    if (exponent > 616) return value * infinity;
    if (exponent < -616) return 0;
    if (exponent > 308) return value * powersOfTen[308] * powersOfTen[exponent - 308];
    if (exponent < -308) return value / powersOfTen[308] / powersOfTen[-exponent - 308];
    return exponent < 0 ? value / powersOfTen[-exponent] : value * powersOfTen[exponent];
}

BigDouble BigDouble::Normalized(double mantissa, int64_t exponent) {
    if (mantissa == 0) return {};
    if (!std::isfinite(mantissa)) return {mantissa, endless, Normal{}};
    int shift = (std::ilogb(mantissa) * 1233 - 41) >> 12;  // log10(2) is 1233/4096: the right one or one too low
    double value = Scaled(mantissa, -shift);
    double unit = 1e13, digits = ShortDigits(value);
    if (digits == 0) {
        digits = value;
        unit = 1;
    }
    if (std::abs(digits) >= 10 * unit) {
        unit *= 10;
        shift++;
    }
    exponent = AddExponents(exponent, shift);
    if (exponent == endless) return {std::copysign(infinity, mantissa), endless, Normal{}};
    if (exponent <= -endless) return {};
    return {digits / unit, exponent, Normal{}};
}

std::optional<BigDouble> BigDouble::TryParse(std::string_view text) {
    if (text == "NaN") return std::numeric_limits<double>::quiet_NaN();
    if (text == "Infinity") return infinity;
    if (text == "-Infinity") return -infinity;
    std::string number(text);
    std::replace(number.begin(), number.end(), ',', '.');
    size_t e = number.find_first_of("Ee");
    auto mantissa = ReadAll<double>(std::string_view(number).substr(0, e));
    auto exponent = e == number.npos ? 0 : ReadAll<int64_t>(std::string_view(number).substr(e + 1));
    if (!mantissa || !exponent) return {};
    return BigDouble(*mantissa, *exponent);
}

BigDouble BigDouble::Parse(std::string_view text) {
    if (auto number = TryParse(text)) return *number;
    throw std::invalid_argument(fmt::format("\"{}\" is not a number", text));
}

std::string BigDouble::ToString() const {
    if (exponent < -4 || exponent > 13) return ToScientific();
    return fmt::format("{:.15g}", ToDouble());
}

std::string BigDouble::ToScientific(int decimals) const {
    if (IsNaN()) return "NaN";
    if (IsInfinity()) return mantissa > 0 ? "Infinity" : "-Infinity";
    decimals = std::clamp(decimals, 0, 15);
    double scale = powersOfTen[decimals];
    std::string text = fmt::format("{:.{}f}", std::nearbyint(mantissa * scale) / scale, decimals);
    if (decimals > 0) text.erase(text.find_last_not_of('0') + 1);
    if (text.ends_with('.')) text.pop_back();
    return exponent == 0 ? text : fmt::format("{}E{:+}", text, exponent);
}

std::ostream& operator<<(std::ostream& stream, BigDouble x) {
    return stream << x.ToScientific(15);
}

double BigDouble::ToDouble() const {
    double digits = ShortDigits(mantissa);
    return digits != 0 ? Scaled(digits, exponent - 13) : Scaled(mantissa, exponent);
}

float BigDouble::ToFloat() const {
    if (IsNaN()) return 0;
    constexpr double largest = std::numeric_limits<float>::max();
    return float(std::clamp(ToDouble(), -largest, largest));
}

int BigDouble::ToInt() const {
    using Limits = std::numeric_limits<int>;
    return int(std::clamp<int64_t>(ToLong(), Limits::min(), Limits::max()));
}

int64_t BigDouble::ToLong() const {
    if (IsNaN()) return 0;
    double value = ToDouble();
    if (value >= 0x1p63) return std::numeric_limits<int64_t>::max();
    if (value <= -0x1p63) return std::numeric_limits<int64_t>::min();
    return int64_t(value);
}

BigDouble BigDouble::Rounded(BigDouble x, double (*round)(double)) {
    if (x.exponent > 15) return x;                     // no digits are left for a fraction
    x.exponent = std::max<int64_t>(x.exponent, -300);  // what a double would take for 0 still has its sign
    return round(x.ToDouble());
}

BigDouble BigDouble::Floor(BigDouble x) {
    return Rounded(x, std::floor);
}
BigDouble BigDouble::Ceiling(BigDouble x) {
    return Rounded(x, std::ceil);
}
BigDouble BigDouble::Round(BigDouble x) {
    return Rounded(x, std::nearbyint);
}
BigDouble BigDouble::Truncate(BigDouble x) {
    return Rounded(x, std::trunc);
}

BigDouble BigDouble::Pow(BigDouble x, double power) {
    if (x.mantissa == 0 || !std::isfinite(x.mantissa) || !std::isfinite(power)) return std::pow(x.ToDouble(), power);
    double whole = std::trunc(power), fraction = power - whole;
    BigDouble result = 1, square = x;
    for (auto rest = uint64_t(std::min(std::abs(whole), 0x1p62)); rest > 0; rest >>= 1) {
        if (rest & 1) result *= square;
        square *= square;
    }
    if (whole < 0) result = 1 / result;
    if (fraction == 0) return result;
    double tens = double(x.exponent) * fraction, wholeTens = std::floor(tens);
    return result * BigDouble(std::pow(x.mantissa, fraction) * std::pow(10, tens - wholeTens), int64_t(wholeTens));
}

double BigDouble::Log10(BigDouble x) {
    return std::log10(x.mantissa) + double(x.exponent);
}
double BigDouble::Log(BigDouble x) {
    return std::log(x.mantissa) + double(x.exponent) * std::log(10.0);
}

BigDouble BigDouble::SumGeometricSeries(double count, BigDouble firstPrice, BigDouble ratio, double owned) {
    if (ratio == 1) return firstPrice * count;
    return firstPrice * Pow(ratio, owned) * ((1 - Pow(ratio, count)) / (1 - ratio));
}

BigDouble BigDouble::AffordGeometricSeries(BigDouble money, BigDouble firstPrice, BigDouble ratio, double owned) {
    BigDouble next = firstPrice * Pow(ratio, owned);
    if (money < next) return 0;
    if (ratio == 1) return Floor(money / next);
    BigDouble growth = money / next * (ratio - 1) + 1;
    if (growth <= 0) return infinity;  // prices fall so fast that the money never ends
    double count = std::floor(Log10(growth) / Log10(ratio));
    // The logarithms may miss by one where the money is just enough.
    if (SumGeometricSeries(count + 1, firstPrice, ratio, owned) <= money) return count + 1;
    return SumGeometricSeries(count, firstPrice, ratio, owned) <= money ? count : count - 1;
}
