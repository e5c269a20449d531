#include "economy/explosives/RajahdeKauppaUIObj.h"

#include <utility>

#include "engine/data/Define.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/Countdown.h"
#include "foundation/FormatExtensions.h"

DEFINE_COMPONENT(RajahdeKauppaUIObj)

void RajahdeKauppaUIObj::Init(RajahdeTuote sold, RajahdeKauppaUI& kauppaUI) {
    tuote = std::move(sold);
    kauppa = &kauppaUI;
    nimi->SetText(tuote.nimi);
    hinta->SetText("<sprite=1> " + MuotoileLuku(tuote.hinta));
    kuva->SetSprite(tuote.kuva);
    ostonappi->onClick.Add(this, &RajahdeKauppaUIObj::Buy);
    videomainosnappi->onClick.Add(this, &RajahdeKauppaUIObj::WatchAd);
    videomainosnappi->Object().SetActive(tuote.ad != AdType::eiPalkintoa);
    aikaaJaljella->Follow([this] { return kauppa->SecondsUntilAd(tuote.ad); });
    aikaaJaljella->OnOver.Add(this, &RajahdeKauppaUIObj::Paivita);
}

void RajahdeKauppaUIObj::Paivita() {
    kuvaus->SetText(tuote.Kuvaus());
    if (tuote.ad == AdType::eiPalkintoa) return;
    const bool isReady = kauppa->IsAdReady(tuote.ad);
    videomainosnappi->SetInteractable(isReady);
    saatavillaObj->SetActive(isReady);
    aikaaJaljella->Object().SetActive(!isReady);
}
