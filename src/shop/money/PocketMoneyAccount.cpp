#include "shop/money/PocketMoneyAccount.h"

#include <algorithm>
#include <cmath>

#include "engine/app/Log.h"
#include "engine/data/Types.h"
#include "engine/files/Files.h"
#include "foundation/names/Ids.h"
#include "foundation/numbers/Numbers.h"
#include "foundation/time/NetworkTime.h"

namespace {

// The name must not end in .json: such files in this folder are taken for saves.
std::string Path() {
    return Files::DataFolder() + "/pocket-money";
}

}  // namespace

StoreOrder PaidOrder::Told() const {
    return {.id = id,
            .cart = {{.id = sku, .localizedTitle = title, .isoCurrencyCode = "USD", .localizedPrice = price}}};
}

std::optional<PocketMoneyAccount> PocketMoneyAccount::Open() {
    PocketMoneyAccount account;
    if (const std::optional<std::string> text = Files::Read(Path())) {
        try {
            Reader reader(Path(), Reader::Rules::Save);
            TypeOf<PocketMoneyAccount>().Read(DataNode::Parse(*text), &account, reader);
        } catch (const std::exception& error) {
            Log::Error("{} can't be understood; it is kept as {}.broken: {}", Path(), Path(), error.what());
            if (!Files::Move(Path(), Path() + ".broken")) return {};
        }
    } else if (Files::Exists(Path())) {
        return {};
    }
    account.TakeMonthlyMoney();
    return account;
}

void PocketMoneyAccount::TakeMonthlyMoney() {
    if (!NetworkTime::TimeFetched()) return;
    const DateTime now = NetworkTime::UtcNow();
    const int month = now.Year() * 12 + now.Month();
    if (month <= lastMonth) return;
    const std::int64_t months = lastMonth == 0 ? 0 : month - lastMonth;
    cents = SaturatedSum(cents, months * MONTHLY);
    lastMonth = month;
    Save();
}

const PaidOrder* PocketMoneyAccount::PaidFor(const std::string& sku) const {
    auto paid = std::ranges::find_if(
        orders, [&](const PaidOrder& o) { return (o.isForGood || !o.isConfirmed) && o.sku == sku; });
    return paid == orders.end() ? nullptr : &*paid;
}

std::optional<PaidOrder> PocketMoneyAccount::Pay(const StoreProduct& product, bool isForGood, bool isFree) {
    const int price = isFree ? 0 : static_cast<int>(std::lround(product.localizedPrice * 100));
    if (price > cents) return {};
    PocketMoneyAccount after = *this;
    after.cents -= price;
    after.orders.push_back({.id = NewGuid(),
                            .sku = product.id,
                            .title = product.localizedTitle,
                            .price = product.localizedPrice,
                            .isForGood = isForGood});
    if (!after.Save()) return {};
    *this = after;
    return orders.back();
}

void PocketMoneyAccount::Confirm(const std::string& orderId) {
    auto order = std::ranges::find(orders, orderId, &PaidOrder::id);
    if (order == orders.end() || order->isConfirmed) return;
    if (order->isForGood) {
        order->isConfirmed = true;
    } else {
        orders.erase(order);
    }
    Save();
}

bool PocketMoneyAccount::Save() const {
    return Files::Write(Path(), TypeOf<PocketMoneyAccount>().Write(this).ToJson());
}
