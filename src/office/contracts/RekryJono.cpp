#include "office/contracts/RekryJono.h"

#include "engine/data/Define.h"
#include "engine/numbers/Random.h"
#include "foundation/lists/Lists.h"
#include "foundation/texts/Localization.h"
#include "office/Toimisto.h"
#include "office/contracts/ContractControl.h"
#include "office/contracts/ToimistoHahmo.h"
#include "ui/UIControl.h"

DEFINE_COMPONENT(RekryJono)

namespace {

constexpr int SEEKERS = 10;
// One place is a unit, and takes a second.
constexpr float PLACES_PER_SECOND = 1, SECONDS_FOR_A_PLACE = 1 / PLACES_PER_SECOND;

}  // namespace

void RekryJono::Avaa() {
    if (VoidaankoLaittaaSisaan()) {
        intake.Stop();
        HahmoSisaan();
    }
    while (rekryhahmot.size() < SEEKERS) SpawnRekryHahmo();
    PaivitaLiikkumispaikat();
}

void RekryJono::Sulje() {
    intake.Stop();
    Toimisto::Instance()->LopetaRekrypalkki();
    for (const Ref<ToimistoHahmo>& seeker : std::exchange(rekryhahmot, {})) seeker->KavelePoisToimistolta();
}

Ref<ToimistoHahmo> RekryJono::OviHahmo() const {
    return rekryhahmot.empty() ? Ref<ToimistoHahmo>() : rekryhahmot.front();
}

void RekryJono::Puhu() {
    if (!rekryhahmot.empty()) GetSafe(rekryhahmot, Random::Range(1, 6))->TalkFromDialogRandom();
}

void RekryJono::AskWhatFor() {
    GetSafe(rekryhahmot, 4)->Talk(Localization::FromKey("rekry dialogi 3"), 4);
}

// -- moving up --

void RekryJono::SpawnRekryHahmo() {
    Ref<ToimistoHahmo> seeker = toimistoHahmoObj.Make(&Object());
    seeker->AlustaRekryhahmona();
    rekryhahmot.push_back(seeker);
    seeker->SetToPosition(toimistonovipiste.x + static_cast<float>(rekryhahmot.size()), toimistonovipiste.y);
    seeker->OnCharacterMovementEnded.Add(this, &RekryJono::OnLiikkuminenPaadyssa);
}

void RekryJono::PaivitaLiikkumispaikat() {
    float place = toimistonovipiste.x;
    for (const Ref<ToimistoHahmo>& seeker : rekryhahmot) {
        seeker->MoveTo(place++, toimistonovipiste.y, PLACES_PER_SECOND);
    }
}

void RekryJono::OnLiikkuminenPaadyssa() {
    if (!intake.IsRunning() && VoidaankoLaittaaSisaan()) intake = StartRoutine(OtaSisaanAnim());
}

// -- coming in --

bool RekryJono::VoidaankoLaittaaSisaan() const {
    return !rekryhahmot.empty() && rekryhahmot.front()->Object().Position().x == toimistonovipiste.x;
}

Routine<> RekryJono::OtaSisaanAnim() {
    // Then the next one walks up.
    const float seconds = std::max(ContractControl::Instance()->EmployeeInterval() - SECONDS_FOR_A_PLACE, 0.0f);
    Toimisto::Instance()->AloitaRekrypalkki(seconds);
    co_await Seconds(seconds);
    HahmoSisaan();
}

void RekryJono::HahmoSisaan() {
    Toimisto::Instance()->LopetaRekrypalkki();
    UIControl::Instance()->SpawnTeksti("+<sprite=2>", "WorkerPlus", toimistonovipiste + Vector2{0, 1.2f});
    rekryhahmot.front()->KaveleSisaan();
    rekryhahmot.erase(rekryhahmot.begin());
    SpawnRekryHahmo();
    PaivitaLiikkumispaikat();
    Toimisto::Instance()->PaivitaWorkerteksti();
}
