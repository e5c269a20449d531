#include "core/Payment.h"

namespace {

TEST(Payment, PaysWhatThePlayerReadsAsEnough) {
    BigDouble earned = 1000;
    for (int i = 0; i < 20; ++i) earned += 360;
    const struct {
        BigDouble money, price;
        bool canPay;
    } cases[] = {
        {earned, 8200, true},
        {BigDouble(8199.99999999991), 8200, true},
        {8199, 8200, false},
        {999'999, 1'000'000, false},
        {{1.2461, 6}, {1.2539, 6}, true},  // both read 1.25M
        {{1.2439, 6}, {1.2461, 6}, false},
        {{9.9951, 400}, {1.00049, 401}, false},
        {0, 1, false},
        {0, 0, true},
        {5, -1, true},
        {std::nan(""), 1, false},
        {1, std::nan(""), false},
    };
    for (const auto& [money, price, canPay] : cases) {
        EXPECT_EQ(CanPay(money, price), canPay) << money << " for " << price;
        if (canPay) {
            EXPECT_GE(AfterPaying(money, price), 0) << money << " for " << price;
        }
    }
    EXPECT_EQ(AfterPaying(10, 4), 6);
    EXPECT_EQ(AfterPaying(BigDouble(8199.99999999991), 8200), 0);
}

}  // namespace
