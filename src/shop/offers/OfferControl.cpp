#include "shop/offers/OfferControl.h"

#include "engine/data/Define.h"
#include "foundation/Unbuilt.h"
#include "shop/offers/PurchaseSaveData.h"

DEFINE_COMPONENT(OfferControl)

const std::vector<std::string> OfferControl::StarterOfferSKUs{"special_offer_1", "starter_small", "starter_medium",
                                                              "starter_large"};
const std::vector<std::string> OfferControl::StarterOfferSKUsB{"starter_small", "starter_medium", "starter_large"};

void OfferControl::Init() {
    UNBUILT;
}
void OfferControl::AloitaOffer(const std::string&, bool) {
    UNBUILT;
}
void OfferControl::StartStarterOffer() {
    UNBUILT;
}
void OfferControl::CheckPlanetOffers(bool) {
    UNBUILT;
}
void OfferControl::CheckGalaxyOffers() {
    UNBUILT;
}
void OfferControl::ShowOfferWindowOfRealOffer(const std::string&, bool, float) {
    UNBUILT;
}
bool OfferControl::CanShowOfferWindow() {
    UNBUILT;
    return false;
}
void OfferControl::OstaPeliOffer(const std::string&) {
    UNBUILT;
}
void OfferControl::OnOfferOstettu(const std::string&) {
    UNBUILT;
}
const Offer* OfferControl::HaePaallaOlevaOffer(const std::string&) const {
    UNBUILT;
    return nullptr;
}
bool OfferControl::IsOfferPurchased(const std::string& sku) {
    return PurchaseSaveData::Get()->IsOfferAlreadyPurchased(sku);
}
bool OfferControl::IsOfferActiveOrPurchasedOrExpired(const std::string&) const {
    UNBUILT;
    return true;
}
void OfferControl::LunastaDailyReward() {
    UNBUILT;
}
void OfferControl::LunastaVideoDailyReward() {
    UNBUILT;
}
void OfferControl::SetDailyRewardChestAvailable() {
    UNBUILT;
}
void OfferControl::PassTime(double, bool) {
    UNBUILT;
}
void OfferControl::TallennaTiedot() {
    UNBUILT;
}
ShopFreeDiamonds::ShopFreeDiamonds() = default;
ShopFreeDiamonds::~ShopFreeDiamonds() = default;
void ShopFreeDiamonds::SetAvailable() {
    UNBUILT;
}
