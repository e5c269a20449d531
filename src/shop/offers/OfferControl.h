#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/routines/Routine.h"
#include "foundation/SingletonDestroy.h"
#include "shop/offers/DailyReward.h"
#include "shop/offers/Offer.h"
#include "shop/offers/ShopFreeDiamonds.h"

struct EndlessOfferData;

// Decides which offers the player has, and when he sees them. They come when the mine opens something new, with planets
// and galaxies, and one after another for ever; each goes when it is bought or its time is over. The shop's free chest
// and free diamonds are kept here, too.
//
// An offer is named by its SKU, or by its ID if it isn't sold for real money.
class OfferControl : public SingletonDestroy<OfferControl> {
public:
    // The first offers of all: whoever buys one has had them all.
    static const std::vector<std::string> StarterOfferSKUs;
    static const std::vector<std::string> StarterOfferSKUsB;  // for some players, these three at once

    void Init();

    // Starts one. Its window opens as soon as nothing else is on the screen.
    void AloitaOffer(const std::string& sku, bool avaaIkkuna);
    void AloitaOfferJaSuljeMuut(const std::string& sku, bool avaaIkkuna);
    void StartStarterOffer();
    void CheckPlanetOffers(bool openOfferUI);
    void CheckGalaxyOffers();
    void CheckCurrentLevelOffer(bool openOfferUI);
    void CheckOfferChain();
    void StartNextChainOffer();

    void ShowOfferWindowOfRealOffer(const std::string& sku, bool lastChance, float blockInputSeconds);
    void ShowOfferWindowOfGameOffer(const std::string& ID, bool lastChance, float blockInputSeconds);
    static bool CanShowOfferWindow();

    // Pays with what the player has. With too few diamonds he is offered more, and the offer waits for him.
    void OstaPeliOffer(const std::string& sku);
    // It was paid for, however, and delivered.
    void OnOfferOstettu(const std::string& sku);
    void RemoveOffer(const std::string& sku);

    const std::vector<std::shared_ptr<Offer>>& PaallaOlevatOfferit() const { return paallaOlevatOfferit; }
    // Null if it isn't on.
    const Offer* HaePaallaOlevaOffer(const std::string& sku) const;
    static const OstoPeliOffer* HaePeliOfferTiedot(const std::string& sku);
    static bool IsOfferPurchased(const std::string& sku);
    bool IsOfferActiveOrPurchasedOrExpired(const std::string& sku) const;

    // -- free things --

    DailyReward dailyreward;
    ShopFreeDiamonds freeDiamonds;

    bool IsDailyChestRewardAvailable() const { return dailyreward.Chestajavalmiina(); }
    void LunastaDailyReward();
    void LunastaVideoDailyReward();
    void SetDailyRewardChestAvailable();
    void RefreshDailyRewardNotifications();

    // Time away, and time warps. Offers take it by themselves.
    void PassTime(double seconds, bool usedTimewarp);
    void TallennaTiedot();

private:
    std::vector<std::shared_ptr<Offer>> paallaOlevatOfferit, odottavatOfferit;
    std::shared_ptr<Timer> waitingChainOfferTimer;

    COMPONENT(OfferControl, Component)
};
