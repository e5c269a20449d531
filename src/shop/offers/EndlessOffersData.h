#pragma once

#include <string>
#include <vector>

#include "engine/data/Asset.h"
#include "engine/data/Enum.h"
#include "shop/offers/OfferData.h"

class EndlessOfferUI;

ENUM(EndlessOfferType, Free, Purchase, VideoAd)

// A step of a ladder.
struct EndlessOfferSingleData {
    EndlessOfferType type = EndlessOfferType::Free;
    OfferSKU sku;                       // what is bought there
    std::vector<RewardHolder> rewards;  // of a step that isn't bought
    FIELDS(type, sku, rewards)

    // Null for a step that isn't bought, or whose offer is missing, which is logged.
    const OstoOikeaOffer* GetOfferData() const;
    std::vector<RewardHolder> GetRewards() const;
    std::string GetPriceStr() const;
};

// A ladder of gifts and small prices, to be climbed step by step while its time lasts.
struct EndlessOfferData {
    std::string ID;
    LocalizedString titleName;
    int lengthInHours = 168;
    Template<EndlessOfferUI> uiPrefab{"windows/Ladder"};
    std::vector<EndlessOfferSingleData> offers;
    FIELDS(ID, titleName, lengthInHours, uiPrefab, offers)
};

// The ladders. Two take turns.
struct EndlessOffersData {
    static constexpr const char* OFFER_A_ID = "endless_offer_A";
    static constexpr const char* OFFER_B_ID = "endless_offer_B";

    std::vector<Asset<EndlessOfferData>> endlessOffers;
    FIELDS(endlessOffers)

    // All null if there is none.
    const EndlessOfferData* GetOfferById(const std::string& id) const;
    const EndlessOfferData* GetFirstOfferInArray() const;
    const EndlessOfferData* GetFirstRandomOffer() const;
    // The one that follows those that are over.
    const EndlessOfferData* GetNextOffer(const std::vector<std::string>& elapsedOffers) const;
};
