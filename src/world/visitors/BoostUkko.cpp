#include "world/visitors/BoostUkko.h"

#include "animation/ImageFilledAnimaatio.h"
#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/WindowType.h"
#include "engine/data/Define.h"
#include "foundation/lists/RandomPicks.h"
#include "mine/Kaivos.h"
#include "shop/analytics/Analytics.h"
#include "ui/UIControl.h"
#include "world/camera/CameraControl.h"
#include "world/street/Spawner.h"
#include "world/visitors/BoostUkonCustomIkkuna.h"

DEFINE_COMPONENT(BoostUkko)

void BoostUkko::InitBoostUkko(bool nopeutettuKavelynopeus, int edustapaikka) {
    StopWaiting();
    WalkUp(edustapaikka, nopeutettuKavelynopeus);
}

void BoostUkko::OnArrived() {
    isWaiting = true;
    ilmoitusObjt->SetActive(true);
    // He also waits while the player is on the map, and nothing of the street is shown.
    ukonOdotus = DataControl::PC().StartRoutine(AloitaUkonOdotus());
}

// -- the offer --

bool BoostUkko::IsPlayerLookingAtHim() const {
    const PeliControl& pc = DataControl::PC();
    return pc.paikkatila == Paikkatilat::Tehdas && !pc.IsAnyWindowOrUIActive(WindowType::mining) &&
           CameraControl::Instance()->IsAt(SwipePoint::Mining);
}

Routine<> BoostUkko::AloitaUkonOdotus() {
    co_await Until([&] { return IsPlayerLookingAtHim(); });
    loppuAnimObjt->SetActive(true);
    loppuanimaatio->InitJaAloitaAlusta();
    Analytics::VideomainosTilaTarjottu("BoostBoy", "Random");
    co_await Seconds(loppuanimaatio->AnimKesto() + 0.01);
    OnTarjousVastattu(false);
}

void BoostUkko::StopWaiting() {
    ukonOdotus.Stop();
    ilmoitusObjt->SetActive(false);
    loppuAnimObjt->SetActive(false);
}

void BoostUkko::OnNaytaTarjousUIPainettu() {
    if (!isWaiting) return;
    Ref<CustomWindow> window = UIControl::Instance()->OpenCustomWindow(Template<CustomWindow>("windows/BoostOffer"));
    if (!window) return;
    // Against a boss, coins are no help.
    const bool isProfit = BoolFromChance(0.5f) && !DataControl::Kaivos().IsBossLevelActive;
    const BoostTyyppi tyyppi = isProfit ? BoostTyyppi::profit : BoostTyyppi::minerDmg;
    static_cast<BoostUkonCustomIkkuna&>(*window).InitTiedot(*this, tyyppi);
    StopWaiting();
    Analytics::VideomainosTilaAvattu("BoostBoy", std::string(EnumName(tyyppi)));
}

void BoostUkko::OnTarjousVastattu(bool katsotaanVideo) {
    if (!isWaiting) return;
    isWaiting = false;
    StopWaiting();
    Leave(katsotaanVideo ? dialogiBoostSaatu : dialogiBoostiaEiOtettu);
    if (Ref<Spawner> spawner = Spawner::Instance()) spawner->StartBoostGuyTimer(false);
}
