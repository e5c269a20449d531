#pragma once

#include <cmath>
#include <compare>
#include <cstdint>
#include <iosfwd>
#include <limits>
#include <optional>
#include <string>
#include <string_view>
#include <utility>

// An amount in the game: coins, damage, prices soon outgrow every machine type. Written as mantissa × 10^exponent with
// 1 ≤ |mantissa| < 10, it keeps the precision of a double and practically never ends. Not-a-number and the infinities
// behave as a double's do. Machine numbers turn into it by themselves, and back only on request.
class BigDouble {
public:
    constexpr BigDouble() = default;
    BigDouble(double value) : BigDouble(IsDigit(value) ? BigDouble(value, 0, Normal{}) : Normalized(value, 0)) {}
    // mantissa × 10^exponent, whatever the mantissa's size.
    BigDouble(double mantissa, int64_t exponent) : BigDouble(Normalized(mantissa, exponent)) {}

    // Reads "1500", "0.25" (or "0,25"), "1.5E+3", "NaN" and "Infinity". Parse throws std::invalid_argument for others.
    static BigDouble Parse(std::string_view text);
    static std::optional<BigDouble> TryParse(std::string_view text);
    // To be read by people: plain digits while there are few, else as ToScientific.
    std::string ToString() const;
    // "1.5E+3", with up to 15 decimals and no idle zeros. The form of save files is the one with 12.
    std::string ToScientific(int decimals = 12) const;

    double Mantissa() const { return mantissa; }
    int64_t Exponent() const { return exponent; }
    bool IsNaN() const { return std::isnan(mantissa); }
    bool IsInfinity() const { return std::isinf(mantissa); }

    // Infinity where a double ends.
    double ToDouble() const;
    // These give the type's largest value for what is too large and 0 for not-a-number; whole types drop the fraction.
    float ToFloat() const;
    int ToInt() const;
    int64_t ToLong() const;

    BigDouble operator-() const { return {0 - mantissa, exponent, Normal{}}; }
    friend BigDouble operator+(BigDouble a, BigDouble b) {
        return a.exponent >= b.exponent ? AddSmaller(a, b) : AddSmaller(b, a);
    }
    friend BigDouble operator-(BigDouble a, BigDouble b) { return a + -b; }
    friend BigDouble operator*(BigDouble a, BigDouble b) {
        return Carried(a.mantissa * b.mantissa, AddExponents(a.exponent, b.exponent));
    }
    friend BigDouble operator/(BigDouble a, BigDouble b) {
        if (std::abs(a.mantissa) < std::abs(b.mantissa)) {
            a.mantissa *= 10;
            a.exponent--;
        }
        return Carried(a.mantissa / b.mantissa, AddExponents(a.exponent, -b.exponent));
    }
    BigDouble& operator+=(BigDouble other) { return *this = *this + other; }
    BigDouble& operator-=(BigDouble other) { return *this = *this - other; }
    BigDouble& operator*=(BigDouble other) { return *this = *this * other; }
    BigDouble& operator/=(BigDouble other) { return *this = *this / other; }

    friend bool operator==(BigDouble a, BigDouble b) { return a.mantissa == b.mantissa && a.exponent == b.exponent; }
    friend std::partial_ordering operator<=>(BigDouble a, BigDouble b) {
        bool sameSign = a.mantissa * b.mantissa > 0;
        if (!sameSign || a.exponent == b.exponent) return a.mantissa <=> b.mantissa;
        return a.mantissa > 0 ? a.exponent <=> b.exponent : b.exponent <=> a.exponent;
    }

    static BigDouble Abs(BigDouble x) { return {std::abs(x.mantissa), x.exponent, Normal{}}; }
    static BigDouble Min(BigDouble a, BigDouble b) { return b < a ? b : a; }
    static BigDouble Max(BigDouble a, BigDouble b) { return a < b ? b : a; }
    // The upper bound wins where the two contradict each other.
    static BigDouble Clamp(BigDouble x, BigDouble low, BigDouble high) { return Min(Max(x, low), high); }

    // Round takes halves to the even neighbour.
    static BigDouble Floor(BigDouble x);
    static BigDouble Ceiling(BigDouble x);
    static BigDouble Round(BigDouble x);
    static BigDouble Truncate(BigDouble x);

    static BigDouble Pow(BigDouble x, double power);
    static double Log10(BigDouble x);
    static double Log(BigDouble x);
    static double Log(BigDouble x, double base) { return Log10(x) / std::log10(base); }

    // What `count` more of a thing cost when the first ever costs `firstPrice`, each next one `ratio` times the one
    // before, and `owned` are bought already.
    static BigDouble SumGeometricSeries(double count, BigDouble firstPrice, BigDouble ratio, double owned);
    // The largest whole count of them that `money` pays for.
    static BigDouble AffordGeometricSeries(BigDouble money, BigDouble firstPrice, BigDouble ratio, double owned);

    friend std::ostream& operator<<(std::ostream& stream, BigDouble x);

private:
    struct Normal {};
    static constexpr int64_t endless = std::numeric_limits<int64_t>::max();  // the exponent of what is not finite
    static const double powersOfTen[309];

    constexpr BigDouble(double mantissa, int64_t exponent, Normal) : mantissa(mantissa), exponent(exponent) {}
    static bool IsDigit(double x) { return std::abs(x) >= 1 && std::abs(x) < 10; }
    static BigDouble Normalized(double mantissa, int64_t exponent);
    // For a mantissa that is 0 or at least 1, and below 100 unless it isn't finite.
    static BigDouble Carried(double mantissa, int64_t exponent) {
        double size = std::abs(mantissa);
        bool ordinary = size < 100 && exponent < endless - 1 && exponent > 1 - endless;
        if (!ordinary || size == 0) [[unlikely]]
            return Normalized(mantissa, exponent);
        if (size < 10) return {mantissa, exponent, Normal{}};
        // A tenth, as 205/2048 - 1/10240: twice as fast as dividing, and as exact where whole numbers are multiplied.
        return {mantissa * 0.10009765625 - mantissa * 0.00009765625, exponent + 1, Normal{}};
    }
    static BigDouble AddSmaller(BigDouble a, BigDouble b) {
        uint64_t gap = uint64_t(a.exponent) - uint64_t(b.exponent);
        if (gap > 17) [[unlikely]]
            return a.mantissa == 0 ? b : a;  // b is less than a's last digit
        double sum = a.mantissa + b.mantissa / powersOfTen[gap];
        if (IsDigit(sum)) [[likely]]
            return {sum, a.exponent, Normal{}};
        if (std::abs(sum) < 1) return a.mantissa == 0 ? b : Normalized(sum, a.exponent);
        return Carried(sum, a.exponent);
    }
    static int64_t AddExponents(int64_t a, int64_t b) {
        int64_t sum;
        if (__builtin_add_overflow(a, b, &sum)) [[unlikely]]
            return a > 0 ? endless : -endless;
        return sum;
    }
    static double Scaled(double value, int64_t exponent);
    static BigDouble Rounded(BigDouble x, double (*round)(double));

    double mantissa = 0;
    int64_t exponent = 0;
};
