#include "core/Payment.h"

#include "foundation/texts/FormatExtensions.h"

bool CanPay(BigDouble money, BigDouble price) {
    if (money >= price) return true;
    // Amounts further apart never read the same; most prices end here, without being written.
    bool isClose = price - money <= BigDouble::Max(1, price * 0.01);
    return isClose && Format(money) == Format(price);
}

BigDouble AfterPaying(BigDouble money, BigDouble price) {
    return BigDouble::Max(money - price, 0);
}
