#include "tasks/cutscenes/AlkuKohtaus.h"

#include "animation/FadeAnimaatio.h"
#include "animation/KirjoitusAnimaatio.h"
#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"
#include "foundation/time/DateTime.h"
#include "sound/MusicManager.h"
#include "tasks/cutscenes/IntroController.h"

DEFINE_COMPONENT(AlkuKohtaus)

namespace {

constexpr float HOUSE_SECONDS = 6;
constexpr float DARK_SECONDS = 1.2f;
constexpr float FLASH_SECONDS = 0.5f;
constexpr double DAY = 24 * 3600;

}  // namespace

void AlkuKohtaus::OnStart() {
    StartRoutine(ToimistoAlku());
}

Routine<> AlkuKohtaus::ToimistoAlku() {
    toimistoAlkukirjoitusAnim->KaynnistaTekstilla(
        ReplaceWith(Localization::FromKey("intro cutscene caption"), FormatMonthAndDay(DateTime::LocalNow() - DAY)));
    co_await Seconds(HOUSE_SECONDS);
    fadeMustaAnim->FadeIn(DARK_SECONDS);
    co_await Seconds(DARK_SECONDS);
    talo->SetActive(false);
    Log::Info("Tuodaan ceo esille");
    huone->SetActive(true);
    fadeMustaAnim->FadeOut(DARK_SECONDS);
    IntroController::Instance()->Jatka();
}

Routine<> AlkuKohtaus::UkkoLentaa() {
    IntroController::Instance()->Odota();
    zoomAnim->InitJaAloitaAlusta();
    co_await Seconds(zoomAnim->AnimKesto() + 0.2f);
    MusicManager::PlaySoundNow("Explosion1");
    IntroController::Instance()->PiilotaSanat();
    huone->SetActive(false);
    lento->SetActive(true);
    lentavaCEO->InitJaAloitaAlusta();
    co_await Seconds(lentavaCEO->AnimKesto());
    fadeValkoAnim->FadeIn(FLASH_SECONDS);
    co_await Seconds(FLASH_SECONDS);
    lento->SetActive(false);
    ceo->SetActive(false);
    hajonnutIkkuna->SetActive(true);
    huone->SetActive(true);
    huone->SetScale(1);
    fadeValkoAnim->FadeOut(FLASH_SECONDS);
    IntroController::Instance()->Jatka();
}
