#include "economy/explosives/RajahdeKauppaUIObj.h"

#include "economy/explosives/RajahdeKauppaUI.h"
#include "engine/data/Define.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/FormatExtensions.h"
#include "foundation/Texts.h"
#include "mine/data/Rajahde.h"
#include "shop/AdManager.h"

DEFINE_COMPONENT(RajahdeKauppaUIObj)

void RajahdeKauppaUIObj::Init(const Rajahde& explosive, RajahdeKauppaUI& kauppaUI) {
    rajahde = &explosive;
    kauppa = &kauppaUI;
    nimi->SetText(explosive.Kauppanimi());
    hinta->SetText("<sprite=1> " + MuotoileLuku(explosive.hinta));
    kuva->SetSprite(explosive.kuva);
    ostonappi->onClick.Add(this, &RajahdeKauppaUIObj::Buy);
    videomainosnappi->onClick.Add(this, &RajahdeKauppaUIObj::WatchAd);
    videomainosnappi->Object().SetActive(Ad() != AdType::eiPalkintoa);
}

void RajahdeKauppaUIObj::Paivita() {
    const std::string power = FormatWithColorcode(MuotoileLuku(rajahde->EffiencyMultiplier()), "FFDF42");
    tehokkuus->SetText(ReplaceWith(Localization::FromKey("explosive description"), power));
    videomainosnappi->SetInteractable(AdManager::AdsWatchedThisCycle(Ad()) == 0);
}

AdType RajahdeKauppaUIObj::Ad() const {
    return rajahde->ID == 0 ? AdType::dynamiteShop : rajahde->ID == 1 ? AdType::tntShop : AdType::eiPalkintoa;
}

void RajahdeKauppaUIObj::WatchAd() {
    AdManager::WatchAdOrExplain(Ad());
}

void RajahdeKauppaUIObj::Buy() {
    kauppa->OstoTapahtuma(*rajahde);
}
