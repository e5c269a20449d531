// The company's car: the game with it, and the hours for which it cools down afterwards.

#include <algorithm>

#include "core/DataControl.h"
#include "core/inventory/RewardHolder.h"
#include "core/save/SaveS.h"
#include "core/save/SavedTimer.h"
#include "engine/app/Log.h"
#include "foundation/time/Countdown.h"
#include "office/Toimisto.h"
#include "office/games/AutopeliManager.h"
#include "office/games/MinigameControl.h"
#include "office/looks/ToimistoData.h"
#include "progression/UnlockPoints.h"
#include "shop/ads/AdManager.h"
#include "ui/CustomWindow.h"
#include "ui/UIControl.h"
#include "ui/rewards/CoinSplash.h"
#include "world/camera/CameraControl.h"

namespace {

constexpr double COOLDOWN_SECONDS = 4 * 60 * 60;
// Far from everything else that there is to see.
constexpr Vector2 STAGE{700, -500};

bool IsUnlocked() {
    return DataControl::UnlockPoints().parkingLot.IsUnlocked();
}

}  // namespace

void Toimisto::OnAutoPainettu() {
    if (IsUnlocked()) UIControl::Instance()->OpenCustomWindow(MinigameControl::Instance()->autopeliUI);
}

bool Toimisto::VoidaankoAloittaaAutopeliChallenge() const {
    return IsUnlocked() && (!autopeliTimer || autopeliTimer->IsFinished());
}

bool Toimisto::OnkoAutopeliIlmainen() const {
    return AutopeliManager::OnkoPeliKesken() || VoidaankoAloittaaAutopeliChallenge();
}

void Toimisto::AloitaAutopeli(bool aloitettuVideosta) {
    if (AutopeliManager::Instance()) {
        Log::Error("Kaksi autopelia paallekkain!");
        return;
    }
    CameraControl::Instance()->Object().SetActive(false);
    UIControl::Instance()->blockerkelmu->SetActive(true);
    using enum OfficeCustomizationCategory;
    const ToimistoTuoteData& car = *ToimistoData::Get().HaeTuoteDataByMolempienID(Car, HaeValinta(Car));
    MinigameControl::Instance()->autopeliObj.MakeAt(STAGE)->SetupOikeanpelinjutut(car.paaObjekti, car);
    if (!aloitettuVideosta) AloitaAutopeliTimer();
    autoPeliPaalla = true;
}

void Toimisto::OnAutopeliLopetettu(const std::vector<RewardHolder>& reward) {
    UIControl::Instance()->blockerkelmu->SetActive(false);
    CameraControl::Instance()->Object().SetActive(true);
    CoinSplash::Aloita(reward, {0.5f, 0.5f}, -1, true);
    autoPeliPaalla = false;
    PaivitaAutopeliPaneelit();
}

// -- it cools down --

void Toimisto::AloitaAutopeliTimer() {
    autopeliTimer =
        SavedTimer::ResumeOrStart(CAR_COOLDOWN_KEY, COOLDOWN_SECONDS, {this, &Toimisto::OnAutopeliChallengeValmis});
    // However long a damaged save would have him wait.
    autopeliTimer->SetTime(std::min(autopeliTimer->TimeLeft(), COOLDOWN_SECONDS));
    autopeliTimerTeksti->Follow(autopeliTimer, COOLDOWN_SECONDS);
    PaivitaAutopeliPaneelit();
}

void Toimisto::SkipAutopeliTimer() {
    if (autopeliTimer) autopeliTimer->SkipTimer();
}

void Toimisto::OnAutopeliChallengeValmis() {
    Log::Info("OnAutopeliChallengeValmis");
    PaivitaAutopeliPaneelit();
    AdManager::ResetAdsWatched(AdType::zizidUdUzivSkip);  // he may watch as many advertisements again
}

void Toimisto::PaivitaAutopeliPaneelit() {
    autopeliReadyPanel->SetActive(IsUnlocked() && OnkoAutopeliIlmainen());
    autopeliTimerPanel->SetActive(IsUnlocked() && !OnkoAutopeliIlmainen());
}
