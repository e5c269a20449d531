#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "engine/data/Fields.h"
#include "platform/Store.h"

// Something that was bought with pocket money, as it was then: the shop may not have it any more.
struct PaidOrder {
    std::string id, sku, title;
    double price = 0;
    bool isForGood = false;    // it stays the player's, so it is remembered for ever
    bool isConfirmed = false;  // he has got it
    FIELDS(id, sku, title, price, isForGood, isConfirmed)

    StoreOrder Told() const;
};

// The player's account at the town's bank: a file beside his saves, so that it doesn't go back with them. Whatever
// happens to the app, an order and its money change there together.
class PocketMoneyAccount {
public:
    static constexpr int MONTHLY = 1000;  // cents

    // As it stands now, with the money of all months that have begun. None while the file can't be read.
    static std::optional<PocketMoneyAccount> Open();

    int Cents() const { return cents; }
    const std::vector<PaidOrder>& Orders() const { return orders; }
    // What he needn't pay for again: it is his for good, or still on its way to him. Null otherwise.
    const PaidOrder* PaidFor(const std::string& sku) const;

    // Takes its price, or nothing at all. None if too little is left, or the disk refuses.
    std::optional<PaidOrder> Pay(const StoreProduct& product, bool isForGood, bool isFree);
    void Confirm(const std::string& orderId);

private:
    void TakeMonthlyMoney();
    bool Save() const;

    int cents = MONTHLY;
    int lastMonth = 0;  // whose money he has got, counted from the year 0; none before the network has told the time
    std::vector<PaidOrder> orders;
    FIELDS(cents, lastMonth, orders)
    using FieldsBase = void;
};
