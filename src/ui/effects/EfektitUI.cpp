#include "ui/effects/EfektitUI.h"

#include <algorithm>

#include "animation/FadeAnimaatio.h"
#include "animation/MaaraAnimaatio.h"
#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "sound/MusicManager.h"
#include "ui/rewards/CoinSplash.h"

DEFINE_COMPONENT(EfektitUI)

namespace {
constexpr std::string_view TIMEWARP = "Timewarp";
}

Animaatio& EfektitUI::HaeEfekti(std::string_view nimi) const {
    return *std::ranges::find(efektit, nimi, &UIEfekti::nimi)->anim;
}

void EfektitUI::Kaynnista(const std::string& nimi) {
    HaeEfekti(nimi).InitJaAloitaAlusta();
}

// -- the time warp --

void EfektitUI::AlustaJaKaynnistaTimewarp(double seconds, const BigDouble& coins, int levels) {
    Ref<EfektitUI> ui = Instance();
    if (!ui) {
        DataControl::Inventory().AddCoins(coins);
        return;
    }
    if (ui->timewarp == Timewarp::Over || ui->isCredited) {
        ui->timewarpSeconds = ui->timewarpLevels = 0;
        ui->timewarpCoins = 0;
    }
    ui->timewarpSeconds += seconds;
    ui->timewarpCoins += coins;
    ui->timewarpLevels += levels;
    ui->isCredited = false;
    ui->ShowTimewarp();
}

bool EfektitUI::IsTimewarpShown() {
    Ref<EfektitUI> ui = Instance();
    return ui && ui->timewarp != Timewarp::Over;
}

std::vector<Ref<MaaraAnimaatio>> EfektitUI::Counters() const {
    return {timewarpAikateksti, timewarpMaarateksti, timewarpLvlsProgressedteksti};
}

void EfektitUI::ShowTimewarp() {
    FadeAnimaatio& cover = static_cast<FadeAnimaatio&>(HaeEfekti(TIMEWARP));
    cover.Animaatio::Pysayta();
    cover.Object().SetActive(true);
    cover.Aseta(1);
    timewarpAikateksti->AsetaUudetKohdat({0, BigDouble(timewarpSeconds)});
    timewarpMaarateksti->AsetaUudetKohdat({0, timewarpCoins});
    timewarpLvlsProgressedteksti->AsetaUudetKohdat({0, BigDouble(timewarpLevels)});
    for (const Ref<MaaraAnimaatio>& counter : Counters()) counter->Nollaa();
    timewarpAikateksti->OnAnimaatioPaadyssa.Remove(this, &EfektitUI::OnTimewarpValmis);
    timewarpAikateksti->OnAnimaatioPaadyssa.Add(this, &EfektitUI::OnTimewarpValmis);
    for (const Ref<Animaatio>& animation : timewarpAlkuanimaatiot) animation->AloitaAlusta();
    timewarp = Timewarp::Waiting;
    CancelCall(&EfektitUI::AloitaTimewarpAnimaatiot);
    CallLater(&EfektitUI::AloitaTimewarpAnimaatiot, timewarpAlkuOdotusaika);
    MusicManager::PlaySoundNow("TimewarpOsto");
}

void EfektitUI::OnTimewarpPainettu() {
    switch (timewarp) {
        case Timewarp::Waiting:
            return AloitaTimewarpAnimaatiot();
        case Timewarp::Counting:
            return AsetaTimeWarpAnimaatiotLoppuun();
        case Timewarp::Counted:
            return ClaimPalkinnotJaPoistu();
        case Timewarp::Over:
            return;
    }
}

void EfektitUI::AloitaTimewarpAnimaatiot() {
    CancelCall(&EfektitUI::AloitaTimewarpAnimaatiot);
    for (const Ref<MaaraAnimaatio>& counter : Counters()) counter->AloitaAlusta();
    timewarp = Timewarp::Counting;
    MusicManager::PlaySoundNow("PongPowerup");
}

void EfektitUI::AsetaTimeWarpAnimaatiotLoppuun() {
    for (const Ref<MaaraAnimaatio>& counter : Counters()) {
        counter->Pysayta();
        counter->AsetaLoppuun();
    }
    timewarp = Timewarp::Counted;
}

void EfektitUI::ClaimPalkinnotJaPoistu() {
    timewarp = Timewarp::Over;
    if (timewarpCoins > 0) {
        const Vector2 from = CoinSplash::PlaceOf(timewarpMaarateksti->Object());
        const RewardHolder reward(RewardType::coins, timewarpCoins);
        if (isCredited) {
            CoinSplash::ShowCredited(reward, from);
        } else {
            CoinSplash::Aloita(reward, from);
        }
    }
    HaeEfekti(TIMEWARP).AloitaAlusta();
}

void EfektitUI::CreditPending() {
    Ref<EfektitUI> ui = Instance();
    if (!ui || ui->timewarp == Timewarp::Over || std::exchange(ui->isCredited, true)) return;
    DataControl::Inventory().AddCoins(ui->timewarpCoins);
}
