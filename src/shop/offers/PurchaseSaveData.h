#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "core/save/ISaveFile.h"
#include "foundation/time/DateTime.h"

struct OstoOikea;

// Something that was bought.
struct PurchaseEvent {
    std::string sku;  // or the ID of what isn't sold for money
    DateTime dateUTC;
    std::optional<std::string> currency;  // "USD", or "diamonds"
    float defaultPrice = 0;               // in US dollars, or in that currency of the game
    std::optional<double> localizedPrice;
    FIELDS(sku, dateUTC, currency, defaultPrice, localizedPrice)

    std::string ToString() const;
};

// For real money, at the store's own price where that is known.
PurchaseEvent PurchaseNow(const OstoOikea& osto);
// Of an offer for something that the player has, without its date. What isn't in the catalogue has no price either.
PurchaseEvent GamePurchase(const std::string& ID);

float PurchasesTotal(const std::vector<PurchaseEvent>& purchases, std::optional<DateTime> after = {});
// Nothing if there are none.
float PurchasesAverage(const std::vector<PurchaseEvent>& purchases, std::optional<DateTime> after = {});

// What the player was offered, and has bought, on all planets and in all events.
class PurchaseSaveData : public ISaveFile {
public:
    // The record in use. Ask for it each time: another save may take its place.
    static std::shared_ptr<PurchaseSaveData> Get();

    std::vector<std::string> ostetutOfferit, menneetOfferit, viimeisimmatOfferit, kaikkiOstot;  // of earlier versions
    std::map<std::string, int> offersStarted;                                                   // how often each was
    std::vector<PurchaseEvent> offersPurchased, allRealMoneyPurchases;
    int chainOfferIndex = 0;  // how many offers of the chain there have been
    // What the first offer said when the player asked for it: his income may be another one when it is paid.
    std::optional<double> starterCoins;
    // Orders of the store whose goods are given, newest last: told again, they aren't given again.
    std::vector<std::string> deliveredOrders;
    FIELDS(ostetutOfferit, menneetOfferit, viimeisimmatOfferit, kaikkiOstot, offersStarted, offersPurchased,
           allRealMoneyPurchases, chainOfferIndex, starterCoins, deliveredOrders)

    void RecordOfferStarted(const std::string& sku) { ++offersStarted[sku]; }
    bool IsOfferAlreadyPurchased(const std::string& sku) const;
    // With real money, whatever it was.
    bool HasPaidFor(const std::string& sku) const;
    bool WasDelivered(const std::string& orderId) const;
    void NoteDelivered(const std::string& orderId);
    // Earlier versions only kept lists of names.
    void ResolveOldSaveData();

    RECORD(PurchaseSaveData, ISaveFile)
};
