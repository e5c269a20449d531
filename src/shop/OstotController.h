#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/objects/Event.h"
#include "engine/objects/PerRun.h"
#include "foundation/objects/SingletonDestroy.h"
#include "platform/Store.h"
#include "ui/Patience.h"

struct OstoOikea;

// What the store says of something that it sells.
struct ProductData {
    std::string SKU, localizedTitle, isoCurrencyCode;
    double localizedPrice = 0;
    std::string localizedPriceString;

    std::string ToString() const;
};

// Sells for real money. Whoever has something to sell hands its SKU over and needs nothing else: what is paid for is
// delivered by itself, at once, late or at the next start, and only once.
//
// Orders may be told at any time, also while there is no game to deliver to: they wait until the player can play.
class OstotController : public SingletonDestroy<OstotController> {
public:
    static constexpr const char* NO_ADS_SKU = "remove_ads_qurx";

    // A step of the game's start-up.
    static void Init();
    // The scene's store announces itself before.
    static void SetStore(Ref<Store> store);

    // Null until the store has told, and for what isn't in the catalogue.
    static const ProductData* GetProductData(const std::string& sku);
    // Its price for the player to read: the store's own, or else the one of the catalogue.
    static std::string PriceText(const OstoOikea& osto);
    static bool PricesFetched();
    static inline PerRun<Event<>> OnPricesFetched;

    // Hands the player over to the store. A dialog asks him to wait until the store has answered.
    static void Purchase(const std::string& sku);
    // After each product that was delivered.
    static inline PerRun<Event<const OstoOikea&>> OnInAppPurchase;

    void OnUpdate() override;

private:
    static void OnProductsFetched(const std::vector<StoreProduct>& products);
    static void OnPurchasePending(const StoreOrder& order);
    static void OnNotPaid(PurchaseEnd end);
    static void DeliverOrders();
    static bool Deliver(const StoreOrder& order);
    static void GiveReward(const OstoOikea& osto);
    void StopWaiting();

    std::optional<Patience> patience;  // until the store has answered
    METHODS(Purchase)
    COMPONENT(OstotController, Component)
};
