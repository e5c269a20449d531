#include "shop/offers/OfferKauppaObj.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/objects/SceneObjects.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Texts.h"
#include "foundation/time/Countdown.h"
#include "shop/OstotController.h"
#include "shop/ShopData.h"
#include "shop/offers/OfferControl.h"
#include "shop/offers/OfferCustomElement.h"
#include "ui/ModalWindow.h"
#include "ui/PriceButton.h"
#include "ui/UIControl.h"

DEFINE_COMPONENT(OfferKauppaObj)

Ref<OfferKauppaObj> OfferKauppaObj::Make(const std::string& sku, Ref<GameObject> list) {
    const OstoOikeaOffer* real = ShopData::HaeOikeaOffer(sku);
    Ref<OfferKauppaObj> card =
        (real ? real->shopUIObj : OfferControl::HaePeliOfferTiedot(sku)->kauppaIkkuna).Make(list);
    card->Init(sku, false, false);
    return card;
}

void OfferKauppaObj::AvaaIkkuna(const OfferSetup& setup) {
    UIControl& ui = *UIControl::Instance();
    if (const OstoOikeaOffer* real = ShopData::HaeOikeaOffer(setup.sku)) {
        ui.OpenCustomWindowBySetup(real->useCustomWindow ? real->customWindow : real->shopUIObj, setup);
    } else if (const OstoPeliOffer* game = OfferControl::HaePeliOfferTiedot(setup.sku)) {
        ui.OpenCustomWindowBySetup(game->kauppaIkkuna, setup);
    }
}

void OfferKauppaObj::ApplySetup(const OfferSetup& setup) {
    Init(setup.sku, true, setup.lastChance);
}

void OfferKauppaObj::Init(const std::string& sku, bool naytaAlkuikkuna, bool lastChance) {
    targetSKU = sku;
    oikeaOfferData = ShopData::HaeOikeaOffer(sku);
    peliOfferData = OfferControl::HaePeliOfferTiedot(sku);
    if (!Tuote()) return Log::Error("Ei löydetty TargetSKU {} datasta!", sku);
    titleteksti->SetText(Tuote()->Name());
    kerrointeksti->SetText(oikeaOfferData ? oikeaOfferData->valueText : peliOfferData->valueText);
    PaivitaElementit();
    PaivitaHinta();
    PaivitaAika(lastChance);
    SetAllGameObjects(alkuIkkunaObjt, naytaAlkuikkuna);
    SetAllGameObjects(lastChanceObjt, lastChance);
    // The store may tell its prices later.
    if (oikeaOfferData) OstotController::OnPricesFetched->Add(this, &OfferKauppaObj::PaivitaHinta);
}

const Osto* OfferKauppaObj::Tuote() const {
    if (oikeaOfferData) return oikeaOfferData;
    return peliOfferData;
}

void OfferKauppaObj::PaivitaElementit() {
    const std::vector<RewardHolder>& rewards = Tuote()->rewards;
    while (elementit.size() < rewards.size()) elementit.push_back(elementti.Make(tavarat));
    SijoitaElementit();
    for (std::size_t i = 0; i < rewards.size(); ++i) {
        RewardHolder reward = rewards[i];
        // Its coins are seconds of income.
        if (reward.IsCoins() && targetSKU == "special_offer_1")
            reward.maara = ShopData::StarterOfferKolikkomaara(reward.maara.ToDouble());
        elementit[i]->Init(reward);
    }
}

// On a card they lie in a row, and are smaller where there are many.
void OfferKauppaObj::SijoitaElementit() {
    constexpr float WITH_GAP = 1.12f;
    const float room = tavarat->RectSize().x / static_cast<float>(elementit.size());
    for (const Ref<OfferCustomElement>& thing : elementit) {
        const float scale = std::min(room / (thing->Object().RectSize().x * WITH_GAP), 1.f);
        thing->Object().SetScale(scale);
    }
}

void OfferKauppaObj::PaivitaHinta() {
    if (oikeaOfferData) return ostoNappi->AskMoney(OstotController::PriceText(*oikeaOfferData));
    // At his last chance he can take it with too few: it waits until he has got some.
    const bool isOver = !OfferControl::Instance()->HaePaallaOlevaOffer(targetSKU);
    ostoNappi->AskDiamonds(peliOfferData->purchasePrice.maara, isOver ? std::optional(true) : std::nullopt);
}

void OfferKauppaObj::PaivitaAika(bool lastChance) {
    const Offer* offer = OfferControl::Instance()->HaePaallaOlevaOffer(targetSKU);
    aikaObjt->SetActive(!lastChance && !(offer && offer->pysyvaOffer));
    if (offer && offer->timer) return aikateksti->Follow(offer->timer);
    aikateksti->Follow([] { return 0.0; });
}

void OfferKauppaObj::OnOstonappiPainettu() {
    if (oikeaOfferData) return OstotController::Purchase(targetSKU);
    const std::string question = ReplaceWith(Localization::FromKey("diamond purchase text"), peliOfferData->Name(),
                                             Format(peliOfferData->purchasePrice.maara));
    // The answer may come when this card is gone.
    ModalWindow::ShowYesNo(question, "", {}, {},
                           {&DataControl::PC(), [sku = targetSKU] { OfferControl::Instance()->OstaPeliOffer(sku); }});
}
