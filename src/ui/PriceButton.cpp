#include "ui/PriceButton.h"

#include <utility>

#include "animation/Animaatio.h"
#include "core/DataControl.h"
#include "core/Payment.h"
#include "core/RarityAliakset.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"
#include "foundation/time/Countdown.h"
#include "foundation/time/Timer.h"
#include "shop/KauppaYleiset.h"
#include "shop/ads/AdManager.h"
#include "sound/MusicManager.h"

DEFINE_COMPONENT(PriceButton)

namespace {

constexpr float FREE_SIZE = 1.17f;  // of a text that asks for nothing

std::string ColourOf(PriceKind kind) {
    switch (kind) {
        case PriceKind::diamonds:
            return "blue";
        case PriceKind::money:
            return "yellow";
        case PriceKind::ad:
            return "purple";
        default:
            return "green";
    }
}

std::string PictureOf(PriceKind kind, Rarity rarity) {
    if (kind == PriceKind::coins) return "<sprite=0>";
    if (kind == PriceKind::diamonds) return "<sprite=1>";
    return BuxPicture(rarity);
}

}  // namespace

// -- what it costs --

void PriceButton::AskCoins(const BigDouble& newPrice, std::optional<bool> canPay) {
    AskAmount(PriceKind::coins, newPrice, canPay);
}

void PriceButton::AskDiamonds(const BigDouble& newPrice, std::optional<bool> canPay) {
    AskAmount(PriceKind::diamonds, newPrice, canPay);
}

void PriceButton::AskBux(const BigDouble& newPrice, Rarity newRarity) {
    if (std::exchange(rarity, newRarity) != newRarity) price = 0;
    AskAmount(PriceKind::bux, newPrice, {});
}

void PriceButton::AskAmount(PriceKind kind, const BigDouble& newPrice, std::optional<bool> canPay) {
    if (newPrice <= 0) return AskNothing();
    const bool isNew = costs != kind || price != newPrice || isWaiting;
    if (isNew) {
        price = newPrice;
        WritePrice(kind);
    }
    followsPurse = !canPay;
    if (canPay) {
        SetTooDear(!*canPay);
    } else if (isNew) {
        LookIntoPurse();
    }
}

void PriceButton::WritePrice(PriceKind kind) {
    isScientific = FormatExtensions::useScientificNotation;
    // Only the price blushes when it is too high.
    const std::string words = says.key.empty() ? "" : FormatWithColorcode(says.Value(), "FFFFFF") + "  ";
    Ask(kind, words + PictureOf(kind, rarity) + Format(price));
}

void PriceButton::AskMoney(std::string_view newPrice) {
    AskWords(PriceKind::money, (says.key.empty() ? "" : says.Value() + "  ") + std::string(newPrice));
}

void PriceButton::AskAd(std::optional<std::string_view> gives) {
    adGives = gives.value_or("");
    if (AdManager::NoAds()) return AskNothing(adGives);
    AskWords(PriceKind::ad, "<size=130%><sprite name=\"icons/film\"></size>" + (gives ? adGives : Free()));
}

void PriceButton::AskNothing(std::string_view gives) {
    AskWords(PriceKind::free, gives.empty() ? Free() : std::string(gives));
}

std::string PriceButton::Free() const {
    return says.key.empty() ? Localization::FromKey("free") : says.Value();
}

void PriceButton::AskWords(PriceKind kind, const std::string& words) {
    followsPurse = false;
    Ask(kind, words);
    SetTooDear(false);
}

void PriceButton::Ask(PriceKind kind, const std::string& text) {
    const bool wasWaiting = std::exchange(isWaiting, false);
    if (wasWaiting) timeLeft->Say(text);
    label->SetText(text);
    if (std::exchange(costs, kind) == kind && !wasWaiting) return;
    label->SetFontSize(kind == PriceKind::free ? labelSize * FREE_SIZE : labelSize);
    ShowLook();
}

// -- not yet --

void PriceButton::LetWait(const std::shared_ptr<Timer>& timer) {
    LetWait([timer] { return timer ? timer->TimeLeft() : 0; });
}

void PriceButton::LetWait(std::function<double()> secondsLeft) {
    timeLeft->Follow(std::move(secondsLeft));
    if (std::exchange(isWaiting, true)) return;
    label->SetFontSize(labelSize);
    ShowLook();
}

void PriceButton::SetReady(bool ready) {
    if (std::exchange(isReady, ready) != ready) ShowLook();
}

// -- whether the player can pay --

void PriceButton::OnLateUpdate() {
    const bool isAmount = costs == PriceKind::coins || costs == PriceKind::bux || costs == PriceKind::diamonds;
    if (isAmount && !isWaiting && isScientific != FormatExtensions::useScientificNotation) WritePrice(costs);
    if (followsPurse && !isWaiting && InPurse() != seenInPurse) LookIntoPurse();
    // He has just bought himself free of them.
    if (costs == PriceKind::ad && !isWaiting && AdManager::NoAds()) AskNothing(adGives);
}

BigDouble PriceButton::InPurse() const {
    const Inventory& inventory = DataControl::Inventory();
    if (costs == PriceKind::coins) return inventory.Coins();
    return costs == PriceKind::diamonds ? inventory.Diamonds() : inventory.Decotokens(rarity);
}

void PriceButton::LookIntoPurse() {
    seenInPurse = InPurse();
    SetTooDear(!CanPay(seenInPurse, price));
}

void PriceButton::SetTooDear(bool tooDear) {
    if (std::exchange(isTooDear, tooDear) != tooDear) ShowLook();
}

void PriceButton::OnClick(const PointerEvent& pointer) {
    if (!isTooDear || !isReady || isWaiting || (costs == PriceKind::coins && hearsPoor)) {
        Button::OnClick(pointer);
    } else if (costs == PriceKind::diamonds) {
        KauppaYleiset::OfferMoreDiamonds();
    } else if (costs == PriceKind::bux) {
        KauppaYleiset::OfferMoreBux(rarity);
    } else if (wasTooDear) {
        refusal->InitJaAloitaAlusta();
        MusicManager::PlaySoundNow("NappiLukossa");
    }
}

// -- what it looks like --

void PriceButton::OnCreate() {
    Button::OnCreate();
    labelSize = label->FontSize();
    timeLeft->OnOver.Add(this, [this] { OnWaitOver(); });
}

void PriceButton::OnEnable() {
    Button::OnEnable();
    if (asks == PriceKind::ad) AskAd();
    if (asks == PriceKind::free) AskNothing();
}

void PriceButton::OnPress(const PointerEvent& pointer) {
    Button::OnPress(pointer);
    wasTooDear = isTooDear;
    ShowLook();
}

void PriceButton::OnRelease(const PointerEvent& pointer) {
    Button::OnRelease(pointer);
    ShowLook();
}

void PriceButton::OnDisable() {
    Button::OnDisable();
    ShowLook();
}

void PriceButton::ShowLook() {
    const bool isGrey = !isReady || isWaiting, isDim = isTooDear && !isGrey;
    // Diamonds and bux can be had at any time.
    SetInteractable(!isGrey && (!isDim || costs != PriceKind::coins || hearsPoor));
    label->SetColor(isDim ? TOO_DEAR : Color());
    const std::string colour = isGrey ? "grey" : ColourOf(costs);
    const char* state = isDim ? "-poor" : IsPressed() && Interactable() ? "-pressed" : "";
    Get<Image>()->SetSprite(Sprite::Find("ui/button-" + colour + state));
}
