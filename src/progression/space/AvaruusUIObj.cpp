#include "progression/space/AvaruusUIObj.h"

#include "animation/Animaatio.h"
#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/Text.h"
#include "foundation/lists/RandomPicks.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"
#include "progression/change/PrestigeControl.h"
#include "progression/space/AvaruusUI.h"
#include "progression/space/PlanetSkipping.h"
#include "ui/PriceButton.h"
#include "world/map/MapGenerator.h"
#include "world/map/MapTileset.h"

DEFINE_COMPONENT(AvaruusUIObj)

namespace {

constexpr float FROM_THE_MIDDLE = 100;

void MoveSideways(GameObject& part, float to) {
    RectTransform rect = part.CopyRect();
    rect.position.x = to;
    part.SetRect(rect);
}

}  // namespace

void AvaruusUIObj::Init(int ind, float koko, AvaruusUI& avaruusUI, const PlaneettaData* data) {
    planet = ind + 1;
    this->avaruusUI = &avaruusUI;
    nimi->SetText(NumberedText("planet", planet));

    const float side = ind % 2 == 1 ? FROM_THE_MIDDLE : -FROM_THE_MIDDLE;
    MoveSideways(*contentPanel, side);
    MoveSideways(*contentTekstiPanel, side);
    MoveSideways(purchaseButton->Object(), -1.9f * side);
    contentPanel->SetScale(koko);
    Get<LayoutElement>()->SetHeight(contentPanel->RectSize().y * koko + tekstienKorkeus);

    planeettaPohja->SetSprite(MapGenerator::HaePlaneetanKuva(ind));
    planeettaPilvet->SetSprite(GetRandomOrDefault(MapGenerator::HaePrestigenTileset(ind)->planeettaTyyppi.pilvet));
    ShowState(data);
    ShowPurchase();
}

const Image& AvaruusUIObj::Picture() const {
    return *planeettaPohja;
}

void AvaruusUIObj::ShowState(const PlaneettaData* data) {
    const PeliControl& pc = DataControl::PC();
    const bool isCurrent = planet == pc.Planet();
    const bool isLeft = !isCurrent && planet < pc.GetNextPlanet();
    const bool isNext = planet == pc.GetNextPlanet();
    hajonnutObjt->SetActive(isLeft);
    planeettaPilvet->Object().SetActive(!isLeft);
    nykyinenContent->SetActive(isCurrent);
    lukittuContent->SetActive(!isCurrent && !isLeft);
    nextContent->SetActive(isNext);
    prestigeContent->SetActive(false);
    planeettaPohja->catchesPointers = isNext;
    if (isLeft) {
        planeettaPohja->material = hajonnutMat;
    } else if (!isCurrent) {
        planeettaPohja->material = planeettaPilvet->material = isNext ? seuraavanMat : muidenMat;
    }

    if (isCurrent) {
        RefreshLevelUI();
    } else if (isNext) {
        paivamaara->SetText(ReplaceWith(Localization::FromKey("unlocked at level"), Format(pc.NextPrestigeLevel())));
    } else {
        paivamaara->SetText(!isLeft ? "???" : data ? data->pvm : "");
    }
    if ((isCurrent || isLeft) && data) nimi->SetText(data->nimi);
}

void AvaruusUIObj::ShowPurchase() {
    const PeliControl& pc = DataControl::PC();
    const bool leavesCurrent = planet == pc.Planet() && PlanetSkipping::CanLeaveCurrentPlanet();
    const bool skipsNext = planet == pc.GetNextPlanet() && PlanetSkipping::CanSkipNextPlanet();
    purchaseButton->Object().SetActive(leavesCurrent || skipsNext);
    purchaseButton->AskCoins(PlanetSkipping::Price(planet));
}

void AvaruusUIObj::RefreshLevelUI() {
    paivamaara->SetText(NumberedText("level", DataControl::PC().MineLevel()));
}

void AvaruusUIObj::SetPrestigeReadyObjs() {
    lukittuContent->SetActive(false);
    prestigeContent->SetActive(true);
    paivamaara->SetText("???");
    planeettaPohja->material = planeettaPilvet->material = nullptr;
}

void AvaruusUIObj::OnPlanetPurchase() {
    blast->AloitaAlusta();
}

void AvaruusUIObj::OnPlanetClick() {
    avaruusUI->OnPlanetClick();
}

void AvaruusUIObj::OnPurchaseClick() {
    if (!PlanetSkipping::CanAfford(planet)) {
        // What awaits him there is worth saving for.
        OnPlanetClick();
    } else if (planet == DataControl::PC().Planet()) {
        // All coins stay behind on a change of planet: that is the price.
        PrestigeControl::Instance()->AskForPlanetChange();
    } else {
        avaruusUI->PurchasePlanet(planet);
    }
}
