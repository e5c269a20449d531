#include "shop/offers/PurchaseSaveData.h"

#include <cmath>

#include "core/DataControl.h"
#include "core/save/SaveS.h"
#include "core/save/SavedKey.h"
#include "engine/data/Define.h"
#include "foundation/lists/Lists.h"
#include "shop/OstotController.h"
#include "shop/ShopData.h"
#include "shop/offers/OfferControl.h"

DEFINE_RECORD(PurchaseSaveData)

namespace {

// What he has bought is his without it.
const SavedFile OFFERS_FILE("OfferData", Lives::Unmissed);
constexpr std::size_t MOST_ORDERS = 200;

struct Spent {
    double total = 0;  // exact, so that the average of equal prices is that price
    int purchases = 0;
};

Spent SpentSince(std::optional<DateTime> after, const std::vector<PurchaseEvent>& purchases) {
    Spent spent;
    for (const PurchaseEvent& purchase : purchases) {
        if (after && purchase.dateUTC < *after) continue;
        spent.total += purchase.defaultPrice;
        ++spent.purchases;
    }
    return spent;
}

PurchaseEvent RealPurchase(const OstoOikea& osto) {
    return {.sku = osto.sku,
            .currency = "USD",
            .defaultPrice = osto.defPriceF,
            .localizedPrice = std::round(osto.defPriceF * 100.0) / 100};
}

PurchaseEvent OfferPurchase(const std::string& sku) {
    const OstoOikeaOffer* offer = ShopData::HaeOikeaOffer(sku);
    return offer ? RealPurchase(*offer) : GamePurchase(sku);
}

}  // namespace

std::string PurchaseEvent::ToString() const {
    std::string date = dateUTC.ToIso().substr(0, sizeof "2024-10-14T03:00:00" - 1);
    date.replace(date.find('T'), 1, " ");
    return fmt::format("SKU: {}, DateUTC: {}, Currency: {}, DefaultPrice: {}, LocalizedPrice: {}", sku, date,
                       currency.value_or(""), defaultPrice, localizedPrice ? fmt::to_string(*localizedPrice) : "null");
}

PurchaseEvent PurchaseNow(const OstoOikea& osto) {
    PurchaseEvent purchase{
        .sku = osto.sku, .dateUTC = DateTime::UtcNow(), .currency = "USD", .defaultPrice = osto.defPriceF};
    if (const ProductData* product = OstotController::GetProductData(osto.sku)) {
        if (!product->isoCurrencyCode.empty()) purchase.currency = product->isoCurrencyCode;
        purchase.localizedPrice = product->localizedPrice;
    }
    return purchase;
}

PurchaseEvent GamePurchase(const std::string& ID) {
    const OstoPeliOffer* offer = OfferControl::HaePeliOfferTiedot(ID);
    if (!offer) return {.sku = ID};
    const RewardHolder& price = offer->purchasePrice;
    return {.sku = ID,
            .currency = std::string(EnumName(price.tyyppi)),
            .defaultPrice = static_cast<float>(price.maara.ToDouble())};
}

float PurchasesTotal(const std::vector<PurchaseEvent>& purchases, std::optional<DateTime> after) {
    // Prices are whole cents; their sum as it is stored isn't.
    return static_cast<float>(std::round(SpentSince(after, purchases).total * 100) / 100);
}

float PurchasesAverage(const std::vector<PurchaseEvent>& purchases, std::optional<DateTime> after) {
    const Spent spent = SpentSince(after, purchases);
    return spent.purchases == 0 ? 0 : static_cast<float>(spent.total / spent.purchases);
}

std::shared_ptr<PurchaseSaveData> PurchaseSaveData::Get() {
    return SaveS::GetFile<PurchaseSaveData>(OFFERS_FILE, SaveFolder::Default);
}

bool PurchaseSaveData::IsOfferAlreadyPurchased(const std::string& sku) const {
    return FindBy(offersPurchased, &PurchaseEvent::sku, sku) != nullptr;
}

bool PurchaseSaveData::HasPaidFor(const std::string& sku) const {
    return FindBy(allRealMoneyPurchases, &PurchaseEvent::sku, sku) != nullptr;
}

bool PurchaseSaveData::WasDelivered(const std::string& orderId) const {
    return Contains(deliveredOrders, orderId);
}

// What the store tells again at each start, such as a life without advertisements, is never the oldest for long.
void PurchaseSaveData::NoteDelivered(const std::string& orderId) {
    std::erase(deliveredOrders, orderId);
    deliveredOrders.push_back(orderId);
    if (deliveredOrders.size() > MOST_ORDERS) deliveredOrders.erase(deliveredOrders.begin());
}

void PurchaseSaveData::ResolveOldSaveData() {
    for (const std::string& sku : viimeisimmatOfferit) RecordOfferStarted(sku);
    for (const std::string& sku : ostetutOfferit) offersPurchased.push_back(OfferPurchase(sku));
    for (const std::string& sku : kaikkiOstot) {
        if (const OstoOikea* osto = DataControl::ShopData().ProductDataForSKU(sku))
            allRealMoneyPurchases.push_back(RealPurchase(*osto));
    }
    for (auto* names : {&viimeisimmatOfferit, &ostetutOfferit, &menneetOfferit, &kaikkiOstot}) names->clear();
}
