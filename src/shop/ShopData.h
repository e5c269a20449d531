#pragma once

#include <algorithm>
#include <optional>

#include "shop/Osto.h"
#include "shop/offers/DailyRewardData.h"
#include "shop/offers/EndlessOffersData.h"
#include "shop/offers/OfferData.h"

struct DiamondPurchaseData {
    std::vector<OstoOikeaTimantti> purchases;  // in the order of the shop, from the smallest
    int dailyFreeDiamonds = 5;
    FIELDS(purchases, dailyFreeDiamonds)
};

struct LootboxData {
    std::vector<OstoLootbox> lootboxes;
    FIELDS(lootboxes)
};

struct TimewarpPurchaseData {
    std::vector<OstoTimewarp> purchases;
    FIELDS(purchases)
};

struct ElixirPurchaseData {
    std::vector<OstoElixir> purchases;
    FIELDS(purchases)
};

// Of packs from small to large, the first that holds so much, or else the largest. Null only if there are none.
template <class Pack>
const Pack* SmallestPackWith(const BigDouble& amount, const std::vector<Pack>& packs) {
    const auto pack = std::ranges::find_if(
        packs, [&](const Osto& osto) { return !osto.rewards.empty() && osto.rewards.front().maara >= amount; });
    if (pack != packs.end()) return &*pack;
    return packs.empty() ? nullptr : &packs.back();
}

// All that the shop sells. An event may have a shop of its own; offers for real money are the main game's everywhere.
struct ShopData {
    Asset<DailyRewardData> dailyReward;
    Asset<DiamondPurchaseData> diamondPurchaseData;
    Asset<EventOfferData> eventOffers;  // only events have some
    Asset<GameCurrencyOfferData> gameCurrencyOffers;
    Asset<EndlessOffersData> endlessOffers;
    Asset<LootboxData> lootboxData;
    Asset<TimewarpPurchaseData> timewarpPurchaseData;
    Asset<ElixirPurchaseData> elixirPurchaseData;

private:
    Asset<RealOfferData> realOffers;
    Asset<ChainOffersData> chainOffers;

public:
    FIELDS(dailyReward, diamondPurchaseData, realOffers, eventOffers, gameCurrencyOffers, chainOffers, endlessOffers,
           lootboxData, timewarpPurchaseData, elixirPurchaseData)

    static const std::vector<OstoOikeaOffer>& RealOffers();
    static const ChainOffersData& ChainOffers();

    // What the store knows by that SKU: a pack of diamonds or an offer. Null if there is none, which is logged.
    const OstoOikea* ProductDataForSKU(const std::string& SKU) const;
    // Null if there is no such offer.
    static const OstoOikeaOffer* HaeOikeaOffer(const std::string& SKU);
    // The smallest pack that has so many diamonds, or else the largest. Null only without any pack.
    const OstoOikeaTimantti* HaeOfferTimanttiosto(int tarvittavatTimantit) const;
    // The coins of the first offer: so many seconds of income, and never a trifle.
    static double StarterOfferKolikkomaara(double CPSKerroin);
};
