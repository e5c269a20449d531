#include "shop/offers/OfferData.h"

#include <algorithm>

#include "core/DataControl.h"
#include "engine/app/Log.h"
#include "foundation/time/DateTime.h"
#include "progression/cards/Card.h"
#include "progression/cards/CardsData.h"
#include "shop/ShopData.h"
#include "shop/offers/PurchaseSaveData.h"

namespace {

constexpr double THIRTY_DAYS = 30 * 24 * 3600;

float SpentAverage() {
    return PurchasesAverage(PurchaseSaveData::Get()->allRealMoneyPurchases);
}

float SpentIn30Days() {
    return PurchasesTotal(PurchaseSaveData::Get()->allRealMoneyPurchases, DateTime::UtcNow() - THIRTY_DAYS);
}

}  // namespace

const OstoOikeaOffer* LevelOffer::Data() const {
    return ShopData::HaeOikeaOffer(targetSKU);
}

bool LevelOffer::AllRewardCardsUnlocked() const {
    const OstoOikeaOffer* offer = Data();
    return !offer || std::ranges::all_of(offer->rewards, [](const RewardHolder& reward) {
        if (reward.tyyppi != RewardType::kortti) return true;
        const Card* card = DataControl::CardsData().GetCardByID(reward.alatyyppi);
        return !card || card->IsUnlocked();
    });
}

ChainOffersData::Tier ChainOffersData::CurrentTier() const {
    const float average = SpentAverage(), lately = SpentIn30Days();
    if (average >= largeChainAllTimeAverage || lately >= largeChain30DaySum)
        return {"Large", largeOneTimeOffers, largeOfferLoop};
    if (average >= mediumChainAllTimeAverage || lately >= mediumChain30DaySum)
        return {"Medium", mediumOneTimeOffers, mediumOfferLoop};
    return {"Small", smallOneTimeOffers, smallOfferLoop};
}

const std::vector<OfferSKU>& ChainOffersData::GetCurrentChain() const {
    const Tier tier = CurrentTier();
    return PurchaseSaveData::Get()->chainOfferIndex < std::ssize(tier.once) ? tier.once : tier.loop;
}

const OfferSKU* ChainOffersData::GetNextChainOfferSKU(int index) const {
    const std::vector<OfferSKU>& chain = GetCurrentChain();
    if (chain.empty()) {
        Log::Error("Invalid offer chain!\n{}", CurrentChainDebugString());
        return nullptr;
    }
    // All tiers have as many that come once.
    const int once = static_cast<int>(smallOneTimeOffers.size());
    return &chain.at(static_cast<std::size_t>(index < once ? index : index - once) % chain.size());
}

std::string ChainOffersData::CurrentChainDebugString() const {
    return fmt::format("{} | All-Time Average: ${:.2f} | 30-Day total: ${:.2f}", CurrentTier().name, SpentAverage(),
                       SpentIn30Days());
}
