#pragma once

#include <functional>
#include <string>
#include <vector>

// Something that the store sells, as it tells it in the player's country.
struct StoreProduct {
    std::string id;
    std::string localizedTitle;
    std::string isoCurrencyCode;  // "EUR"
    double localizedPrice = 0;
    std::string localizedPriceString;  // "4,99 €"
};

// Something that the player has paid for, until the game has confirmed that he got it.
struct StoreOrder {
    std::string id;                  // no other order ever has it
    std::vector<StoreProduct> cart;  // what the store knows of them
};

enum class PurchaseEnd { Cancelled, Failed, Delayed };

// The service that sells for real money, where the device has one. It remembers outside of the save what was paid: an
// order that isn't confirmed is told again, also at the next start. All answers may come at any time, or never.
class Store {
public:
    virtual ~Store() = default;

    virtual void FetchProducts(const std::vector<std::string>& ids) = 0;
    // Tells the orders that aren't confirmed, and as an order of its own each product that is owned for good.
    virtual void FetchPurchases() = 0;
    // Shows the store's own sheet.
    virtual void Purchase(const std::string& id) = 0;
    virtual void Confirm(const std::string& orderId) = 0;

    std::function<void(std::vector<StoreProduct>)> onProducts;
    std::function<void(const StoreOrder&)> onPaid;
    // A purchase that was begun ended without an order, for now.
    std::function<void(PurchaseEnd)> onNotPaid;
};
