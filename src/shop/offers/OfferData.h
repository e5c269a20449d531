#pragma once

#include <string>
#include <vector>

#include "shop/Osto.h"

// Names an offer: by its SKU if the phone's store sells it, or else by its ID.
using OfferSKU = std::string;

struct RealOfferData {
    std::vector<OstoOikeaOffer> offers;
    FIELDS(offers)
};

struct GameCurrencyOfferData {
    std::vector<OstoPeliOffer> gameOffers;
    FIELDS(gameOffers)
};

// It comes when the player of an event has claimed the pit's reward of that level.
struct LevelOffer {
    OfferSKU targetSKU;
    int startLevel = 0;
    FIELDS(targetSKU, startLevel)

    const OstoOikeaOffer* Data() const;
    // It sells only cards that can be found by now.
    bool AllRewardCardsUnlocked() const;
};

// Of an event.
struct EventOfferData {
    OfferSKU starterOffer;
    std::vector<LevelOffer> offers;
    FIELDS(starterOffer, offers)
};

// One offer after another, for as long as the game is played: first those that come once, then a loop. Who spends more
// gets larger ones.
struct ChainOffersData {
    static constexpr float largeChainAllTimeAverage = 9.99f, largeChain30DaySum = 24.99f;
    static constexpr float mediumChainAllTimeAverage = 1.99f, mediumChain30DaySum = 9.99f;

    float offerChainIntervalHours = 18;
    std::vector<OfferSKU> smallOneTimeOffers, mediumOneTimeOffers, largeOneTimeOffers;
    std::vector<OfferSKU> smallOfferLoop, mediumOfferLoop, largeOfferLoop;
    FIELDS(offerChainIntervalHours, smallOneTimeOffers, mediumOneTimeOffers, largeOneTimeOffers, smallOfferLoop,
           mediumOfferLoop, largeOfferLoop)

    // What the player's next offer is taken from.
    const std::vector<OfferSKU>& GetCurrentChain() const;
    // The chain's offer at that place. Null if it has none, which is logged.
    const OfferSKU* GetNextChainOfferSKU(int index) const;
    // For developers.
    std::string CurrentChainDebugString() const;

private:
    struct Tier {
        const char* name;
        const std::vector<OfferSKU>&once, &loop;
    };
    Tier CurrentTier() const;
};
