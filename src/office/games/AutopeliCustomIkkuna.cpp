#include "office/games/AutopeliCustomIkkuna.h"

#include "core/DataContainer.h"
#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/WindowType.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"
#include "foundation/time/Countdown.h"
#include "office/Toimisto.h"
#include "office/games/AutopeliManager.h"
#include "office/games/MinigamesData.h"
#include "office/looks/CustomizationsShopUI.h"
#include "office/looks/ToimistoData.h"
#include "online/GCManager.h"
#include "shop/KauppaYleiset.h"
#include "shop/ads/AdManager.h"
#include "shop/analytics/Analytics.h"
#include "ui/ModalWindow.h"
#include "ui/PriceButton.h"
#include "ui/TahtiUI.h"
#include "ui/UIControl.h"

DEFINE_COMPONENT(AutopeliCustomIkkuna)

namespace {

constexpr int ALL_STARS = 5;

int StartPrice() {
    return DataControl::Data().minigames->carGameStartPrice;
}

bool IsGameFree() {
    return Toimisto::Instance()->OnkoAutopeliIlmainen();
}

bool IsCarShopOpen() {
    return UIControl::Instance()->HaeVastaavaAlias(WindowType::customization)->lukittuSetup.Tila() == LockedState::Open;
}

}  // namespace

void AutopeliCustomIkkuna::Init() {
    CustomWindow::Init();
    AdManager::SetRewardOwner(AdType::zizidUdUzivSkip,
                              {this, &AutopeliCustomIkkuna::OnVideomainosKatsottuOnnistuneesti});
    NaytaAuto();
    hiScoreteksti->SetText(FormatDistance(float(Inventory::Stats().autopelinEnnatys)));
    timanttiNappi->AskDiamonds(StartPrice());
    changeCarNappi->SetActive(IsCarShopOpen());
    aikateksti->Follow(Toimisto::Instance()->AutopeliTimer());
    aikateksti->OnOver.Add(this, &AutopeliCustomIkkuna::PaivitaNapit);
    PaivitaNapit();
}

void AutopeliCustomIkkuna::NaytaAuto() {
    const ToimistoTuoteData* car = ToimistoData::Get().HaeTuoteDataByMolempienID(
        OfficeCustomizationCategory::Car, Toimisto::Instance()->HaeValinta(OfficeCustomizationCategory::Car));
    if (!car) return;
    autoImg->SetSprite(car->kuva);
    nimiteksti->SetText(car->nimi.Value());
    tahtiUI->InitTahdilla(ALL_STARS, car->tahdet);
}

bool AutopeliCustomIkkuna::VoidaankoKatsoaMainos() const {
    return AdManager::AdsWatchedThisCycle(AdType::zizidUdUzivSkip) < maxAdSkips;
}

void AutopeliCustomIkkuna::PaivitaNapit() {
    const bool isFree = IsGameFree();
    challengeNappi->SetActive(isFree);
    videoNappi->SetActive(!isFree && VoidaankoKatsoaMainos());
    timanttiNappi->Object().SetActive(!isFree);
    if (isFree) aikateksti->Say(Localization::FromKey("READY!"));
}

// -- the ways to a start --

void AutopeliCustomIkkuna::OnChallengeNappiPainettu() {
    if (!IsGameFree()) return;
    if (AutopeliManager::OnkoPeliKesken()) return KaynnistaMaksettu();
    Toimisto::Instance()->AloitaAutopeli(false);
    RemoveWindow();
}

void AutopeliCustomIkkuna::KaynnistaMaksettu() {
    Toimisto::Instance()->AloitaAutopeli(true);
    RemoveWindow();
}

void AutopeliCustomIkkuna::OnVideoNappiPainettu() {
    AdManager::WatchAdOrTellWhen(AdType::zizidUdUzivSkip, maxAdSkips);
}

void AutopeliCustomIkkuna::OnVideomainosKatsottuOnnistuneesti() {
    if (!IsRemoved()) KaynnistaMaksettu();
}

Routine<> AutopeliCustomIkkuna::OnKaynnistaAutopeliTimanteillaPainettu() {
    if (ModalWindow::Instance()->IsOpen()) co_return;  // a second finger has asked already
    const int hinta = StartPrice();
    const std::string text = ReplaceWith(Localization::FromKey("start without waiting for"), Format(hinta));
    const MWResult answer = co_await ModalWindow::AskYesNo(text);
    if (answer != MWResult::yes || IsRemoved()) co_return;
    // The wait may have ended while he thought about it.
    if (IsGameFree()) {
        OnChallengeNappiPainettu();
        co_return;
    }
    if (!KauppaYleiset::PayWithDiamonds(hinta)) co_return;
    Analytics::DiamondsSpentEvent("AutopeliStart", "Autopeli_Start", hinta, "Autopeli");
    KaynnistaMaksettu();
}

// -- ways to other places --

// The shop closes this window.
void AutopeliCustomIkkuna::OnChangeCarNappiPainettu() {
    if (!UIControl::Instance()->NaytaIkkuna(WindowType::customization)) return;
    CustomizationsShopUI::Instance()->VaihdaKauppasivu(CustomizationsShopUI::generalShop);
    CustomizationsShopUI::Instance()->AsetaKategoria(
        ToimistoData::Get().HaeKategorianIndeksiByID(OfficeCustomizationCategory::Car));
}

void AutopeliCustomIkkuna::OnNaytaLeaderboardsNappiPainettu() {
    GCManager::NaytaLeaderboard("ZizidUdUzivRecord");
}
