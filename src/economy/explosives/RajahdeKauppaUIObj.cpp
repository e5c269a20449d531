#include "economy/explosives/RajahdeKauppaUIObj.h"

#include <utility>

#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/PriceButton.h"

DEFINE_COMPONENT(RajahdeKauppaUIObj)

void RajahdeKauppaUIObj::Init(RajahdeTuote sold, RajahdeKauppaUI& kauppaUI) {
    tuote = std::move(sold);
    kauppa = &kauppaUI;
    nimi->SetText(tuote.nimi);
    ostonappi->AskDiamonds(tuote.hinta);
    kuva->SetSprite(tuote.kuva);
    ostonappi->onClick.Add(this, &RajahdeKauppaUIObj::Buy);
    videomainosnappi->onClick.Add(this, &RajahdeKauppaUIObj::WatchAd);
    videomainosnappi->Object().SetActive(tuote.ad != AdType::eiPalkintoa);
    videomainosnappi->OnWaitOver.Add(this, &RajahdeKauppaUIObj::Paivita);
}

void RajahdeKauppaUIObj::Paivita() {
    kuvaus->SetText(tuote.Kuvaus());
    if (tuote.ad == AdType::eiPalkintoa) return;
    if (kauppa->IsAdReady(tuote.ad)) {
        videomainosnappi->AskAd("");
    } else {
        videomainosnappi->LetWait([this] { return kauppa->SecondsUntilAd(tuote.ad); });
    }
}
