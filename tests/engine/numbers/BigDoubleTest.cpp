#include "engine/numbers/BigDouble.h"

#include <gmock/gmock.h>

#include <cfloat>
#include <climits>
#include <random>

namespace {

constexpr double infinity = std::numeric_limits<double>::infinity();
constexpr double noNumber = std::numeric_limits<double>::quiet_NaN();

BigDouble Big(const char* text) {
    return BigDouble::Parse(text);
}

MATCHER_P(IsNear, expected, "") {
    return arg == expected || BigDouble::Abs(arg - expected) <= BigDouble::Abs(expected) * 1e-12;
}

bool IsNormal(BigDouble x) {
    double size = std::abs(x.Mantissa());
    return size == 0 ? x.Exponent() == 0 : size >= 1 && size < 10;
}

}  // namespace

TEST(BigDouble, ComesBackFromMachineNumbersUnchanged) {
    for (double whole : {0., 1., 9., 10., 113., 218., 99999., 2147483647., -2147483648., 99999999999999.}) {
        EXPECT_EQ(BigDouble(whole).ToDouble(), whole);
        EXPECT_EQ(BigDouble(whole).ToLong(), int64_t(whole));
    }
    for (double value : {0.07, 0.3, 21.8, 1234.56, 1e-11, 1e22, 1e300, 2.5e-300}) {
        EXPECT_EQ(BigDouble(value).ToDouble(), value);
        EXPECT_TRUE(IsNormal(value)) << value;
    }
    for (int tens = -300; tens <= 308; tens++) {
        BigDouble power = std::strtod(fmt::format("1e{}", tens).c_str(), nullptr);
        EXPECT_EQ(power, BigDouble(1, tens));
    }
    EXPECT_TRUE(IsNormal(5e-324));
}

TEST(BigDouble, StopsAtTheEndsOfMachineTypes) {
    struct {
        BigDouble value;
        int whole;
        int64_t large;
        float real;
    } cases[] = {
        {2.9, 2, 2, 2.9f},
        {-2.9, -2, -2, -2.9f},
        {3e9, INT_MAX, 3000000000, 3e9f},
        {-3e9, INT_MIN, -3000000000, -3e9f},
        {Big("1E+400"), INT_MAX, INT64_MAX, FLT_MAX},
        {-infinity, INT_MIN, INT64_MIN, -FLT_MAX},
        {Big("1E-400"), 0, 0, 0},
        {noNumber, 0, 0, 0},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(c.value.ToInt(), c.whole) << c.value;
        EXPECT_EQ(c.value.ToLong(), c.large) << c.value;
        EXPECT_EQ(c.value.ToFloat(), c.real) << c.value;
    }
    EXPECT_EQ(Big("-1E+400").ToDouble(), -infinity);
}

// Amounts of all sizes that a double can hold too: every result and comparison is the double's.
TEST(BigDouble, CountsAsDoublesDo) {
    std::mt19937 random(7);
    auto amount = [&] {
        double digits = double(random()) / 4e8 - 5;
        return digits * std::pow(10, int(random() % 41) - 20);
    };
    for (int i = 0; i < 20000; i++) {
        double a = amount(), b = i % 5 == 0 ? a * (1 + double(random() % 100) / 1e4) : amount();
        BigDouble x = a, y = b;
        ASSERT_THAT(x * y, IsNear(BigDouble(a * b))) << a << " " << b;
        ASSERT_THAT(x / y, IsNear(BigDouble(a / b))) << a << " " << b;
        // What is left of two nearly equal amounts is only as exact as they were.
        ASSERT_LE(BigDouble::Abs(x + y - (a + b)), BigDouble::Max(std::abs(a), std::abs(b)) * 2e-15) << a << " " << b;
        ASSERT_LE(BigDouble::Abs(x - y - (a - b)), BigDouble::Max(std::abs(a), std::abs(b)) * 2e-15) << a << " " << b;
        ASSERT_EQ(x < y, a < b) << a << " " << b;
        for (BigDouble result : {x * y, x / y, x + y, x - y}) ASSERT_TRUE(IsNormal(result)) << a << " " << b;
    }
    for (int a = 0; a < 10; a++)
        for (int b = 0; b < 10; b++) EXPECT_EQ(BigDouble(a) * b, a * b);
}

TEST(BigDouble, TreatsNothingAndEndlessnessAsDoublesDo) {
    auto same = [](BigDouble x, double expected) {
        return std::isnan(expected) ? x.IsNaN() : x == expected && std::signbit(x.Mantissa()) == (expected < 0);
    };
    for (double a : {noNumber, infinity, -infinity, 0., 1., -2., 5e-3, 5e20})
        for (double b : {noNumber, infinity, -infinity, 0., 1., -2., 5e-3, 5e20}) {
            SCOPED_TRACE(fmt::format("{} and {}", a, b));
            BigDouble x = a, y = b;
            EXPECT_TRUE(same(x + y, a + b)) << x + y;
            EXPECT_TRUE(same(x - y, a - b)) << x - y;
            EXPECT_TRUE(same(x * y, a * b)) << x * y;
            EXPECT_TRUE(same(x / y, a / b)) << x / y;
            EXPECT_EQ(x == y, a == b);
            EXPECT_EQ(x < y, a < b);
            EXPECT_EQ(x >= y, a >= b);
        }
}

TEST(BigDouble, GoesOnWhereDoublesEnd) {
    EXPECT_EQ(Big("4E+1000000") * Big("5E+2000000"), Big("2E+3000001"));
    EXPECT_EQ(Big("1E-1000000") / Big("4E+1000000"), Big("2.5E-2000001"));
    EXPECT_EQ(Big("1E+5000") + 1, Big("1E+5000"));
    EXPECT_EQ(Big("1E-5000") + 0, Big("1E-5000"));
    EXPECT_LT(Big("-1E+5000"), Big("-9E+4999"));
    EXPECT_LT(Big("1E-5000"), Big("1E-4999"));

    BigDouble last = Big("9E+9223372036854775806"), least = Big("1E-9223372036854775806");
    EXPECT_FALSE(last.IsInfinity());
    for (BigDouble beyond : {last + last, last * 2, last * last, last / least}) EXPECT_EQ(beyond, infinity);
    for (BigDouble beyond : {least / 2, least * least, least / last}) EXPECT_EQ(beyond, 0);
}

TEST(BigDouble, WritesAndReads) {
    struct {
        BigDouble value;
        int decimals;
        const char* text;
    } cases[] = {
        {1234567, 2, "1.23E+6"},
        {2000000, 2, "2E+6"},
        {Big("1.5E+300"), 2, "1.5E+300"},
        {1125, 2, "1.12E+3"},
        {1145, 2, "1.14E+3"},
        {1155, 2, "1.16E+3"},
        {10.4, 0, "1E+1"},
        {1.5e12, 12, "1.5E+12"},
        {5, 12, "5"},
        {0, 12, "0"},
        {-0.5, 12, "-5E-1"},
        {0.0025, 12, "2.5E-3"},
        {BigDouble(1) / 3, 12, "3.333333333333E-1"},
        {BigDouble(2) / 3, 99, "6.666666666666667E-1"},
        {noNumber, 12, "NaN"},
        {infinity, 12, "Infinity"},
        {-infinity, 12, "-Infinity"},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(c.value.ToScientific(c.decimals), c.text);
        EXPECT_EQ(Big(c.text).ToScientific(c.decimals), c.text);
    }
    EXPECT_EQ(BigDouble(1500).ToString(), "1500");
    EXPECT_EQ((BigDouble(11) * 11 / 10).ToString(), "12.1");
    EXPECT_EQ(BigDouble(-25e14).ToString(), "-2.5E+15");

    EXPECT_EQ(Big("0,25"), 0.25);
    EXPECT_EQ(Big("+1234.5e-2"), 12.345);
    EXPECT_EQ(Big("1E+9223372036854775807"), infinity);
    for (const char* wrong :
         {"", "E", "5E", "E5", "1.2.3", "1,234.5", "12 coins", "1E2.5", "+-1", "0x10", "inf", "1E+9223372036854775808"})
        EXPECT_FALSE(BigDouble::TryParse(wrong)) << wrong;
    EXPECT_THROW(Big("many"), std::invalid_argument);
}

TEST(BigDouble, Rounds) {
    struct {
        BigDouble value, floor, ceiling, round, truncate;
    } cases[] = {
        {2.5, 2, 3, 2, 2},
        {-3.5, -4, -3, -4, -3},
        {BigDouble(11) * 11, 121, 121, 121, 121},
        {Big("1E-400"), 0, 1, 0, 0},
        {Big("-1E-400"), -1, 0, 0, 0},
        {Big("1.23456789E+50"), Big("1.23456789E+50"), Big("1.23456789E+50"), Big("1.23456789E+50"),
         Big("1.23456789E+50")},
        {infinity, infinity, infinity, infinity, infinity},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(BigDouble::Floor(c.value), c.floor);
        EXPECT_EQ(BigDouble::Ceiling(c.value), c.ceiling);
        EXPECT_EQ(BigDouble::Round(c.value), c.round);
        EXPECT_EQ(BigDouble::Truncate(c.value), c.truncate);
    }
    EXPECT_EQ(BigDouble::Clamp(5, 1, 0), 0);
}

TEST(BigDouble, RaisesToPowersAndBack) {
    struct {
        BigDouble value;
        double power;
        BigDouble result;
    } cases[] = {
        {2, 10, 1024},
        {2, -2, 0.25},
        {-2, 3, -8},
        {10, 5000, Big("1E+5000")},
        {2, 10000, Big("1.99506311688076E+3010")},
        {Big("4E+5001"), 1.5, Big("2.5298221281347E+7502")},
        {Big("1E+5000"), -0.5, Big("1E-2500")},
        {0, 0, 1},
        {0, 2, 0},
        {0, -1, infinity},
        {0.5, infinity, 0},
    };
    for (const auto& c : cases) EXPECT_THAT(BigDouble::Pow(c.value, c.power), IsNear(c.result));
    EXPECT_TRUE(BigDouble::Pow(-8, 0.5).IsNaN());
    EXPECT_EQ(BigDouble::Log10(Big("1E+5000")), 5000);
    EXPECT_DOUBLE_EQ(BigDouble::Log(Big("1E+400")), 400 * std::log(10));
    EXPECT_DOUBLE_EQ(BigDouble::Log(81, 3), 4);
    EXPECT_EQ(BigDouble::Log10(0), -infinity);
}

TEST(BigDouble, PricesManyLevelsAtOnce) {
    EXPECT_THAT(BigDouble::SumGeometricSeries(3, 10, 1.15, 0), IsNear(BigDouble(34.725)));
    EXPECT_EQ(BigDouble::SumGeometricSeries(0, 10, 1.15, 5), 0);
    EXPECT_EQ(BigDouble::SumGeometricSeries(7, 10, 1, 5), 70);

    // Money for exactly `count` buys them; a little less buys one fewer.
    for (double ratio : {0.9, 1., 1.0001, 1.07, 1.15, 12.})
        for (double owned : {0., 1., 77., 2500.})
            for (int count : {1, 2, 3, 10, 99}) {
                BigDouble price = BigDouble::SumGeometricSeries(count, 10, ratio, owned);
                SCOPED_TRACE(fmt::format("{} at {}, {} owned", count, ratio, owned));
                EXPECT_EQ(BigDouble::AffordGeometricSeries(price, 10, ratio, owned), count);
                EXPECT_EQ(BigDouble::AffordGeometricSeries(price * 0.9999999, 10, ratio, owned), count - 1);
            }
    EXPECT_EQ(BigDouble::AffordGeometricSeries(-5, 10, 1.15, 0), 0);
    EXPECT_EQ(BigDouble::AffordGeometricSeries(100, 10, 0.5, 0), infinity);
    EXPECT_EQ(BigDouble::AffordGeometricSeries(100, 0, 1.15, 0), infinity);
}
