#include "progression/space/PlanetPreviewUI.h"

#include <algorithm>
#include <utility>

#include "animation/Animaatio.h"
#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/RewardHolder.h"
#include "core/save/SaveS.h"
#include "engine/data/Define.h"
#include "engine/objects/World.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/TextField.h"
#include "foundation/names/NameGenerator.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"
#include "progression/PrestigeAliakset.h"
#include "progression/cards/CardSimpleUIObj.h"
#include "progression/cards/CardsData.h"
#include "progression/change/PrestigeControl.h"
#include "progression/chests/ChestType.h"
#include "progression/space/AvaruusUI.h"
#include "progression/space/AvaruusUIObj.h"
#include "progression/space/PlanetSkipping.h"
#include "ui/PriceButton.h"
#include "ui/rewards/RewardImage.h"

DEFINE_COMPONENT(PlanetPreviewUI)

namespace {

std::vector<const Card*> NewCards(int planet) {
    std::vector<const Card*> cards;
    for (const Card& card : DataControl::CardsData().cards) {
        if (card.unlockPlanet == planet && !card.disabled) cards.push_back(&card);
    }
    std::ranges::stable_sort(cards, {}, [](const Card* card) { return card->data.rarity; });
    return cards;
}

}  // namespace

// -- the name --

std::string PlanetPreviewUI::GetPlanetNameInInputField() {
    Ref<AvaruusUI> space = AvaruusUI::Instance();
    const std::string name = space ? space->PrestigeUI().ChosenName() : std::string();
    if (!name.empty()) return name;
    return NumberedText("planet", DataControl::PC().GetNextPlanet());
}

std::string PlanetPreviewUI::GetPlanetNameOrGenerateNew() const {
    const std::string name = ChosenName();
    return name.empty() ? NameGenerator::GeneratePlanetName() : name;
}

// He may leave or skip without having opened this in today's visit.
std::string PlanetPreviewUI::ChosenName() const {
    return PrestigeControl::CleanPlanetName(defaultNimi.empty() ? SaveS::GetString(NAME_KEY) : inputfield->GetText());
}

void PlanetPreviewUI::RefreshNameUI() {
    defaultNimi = NameGenerator::GeneratePlanetName();
    inputfield->SetText(defaultNimi);
    SaveS::SetKey(NAME_KEY, defaultNimi);
}

void PlanetPreviewUI::RecallName() {
    defaultNimi = SaveS::GetString(NAME_KEY);
    if (defaultNimi.empty()) {
        RefreshNameUI();
    } else {
        inputfield->SetText(defaultNimi);
    }
}

void PlanetPreviewUI::OnInputfieldValmis() {
    const std::string name = PrestigeControl::CleanPlanetName(inputfield->GetText());
    inputfield->SetTextSilently(name.empty() ? defaultNimi : name);
    SaveS::SetKey(NAME_KEY, inputfield->GetText());
}

// -- the offer --

void PlanetPreviewUI::Refresh(int planet, bool canMoveToPlanet, bool canSkipPlanet) {
    currentViewPlanet = planet;
    planetNumber->SetText(NumberedText("planet", planet));
    if (defaultNimi.empty()) RecallName();
    planeettaImg->SetSprite(AvaruusUI::Instance()->HaeNAvaruusUIObj().Picture().GetSprite());
    profitBefore->SetText(DataControl::PrestigeAliakset().ProfitText(DataControl::PC().Prestige()));
    profitAfter->SetText(DataControl::PrestigeAliakset().ProfitText(planet - 1));
    ShowRewards();

    moveToObjs->SetActive(canMoveToPlanet);
    lockedObjs->SetActive(!canMoveToPlanet);
    const int neededLevel = DataControl::PrestigeAliakset().HaePrestigenAlias(planet - 2).maxLevel;
    planetLockedText->SetText(ReplaceWith(Localization::FromKey("mine level required"), Format(neededLevel)));
    planetSkipObjs->SetActive(canSkipPlanet);
    planetSkipButton->AskCoins(PlanetSkipping::Price(planet));
    kokoAnim->AloitaAlusta();
}

void PlanetPreviewUI::ShowRewards() {
    const bool isNewPlanet = currentViewPlanet > DataControl::PC().HighestPlanetReached();
    rewardsPanel->SetActive(isNewPlanet);
    if (!isNewPlanet || std::exchange(rewardsOfPlanet, currentViewPlanet) == currentViewPlanet) return;
    while (!rewardsParent->Children().empty()) World::DestroyNow(rewardsParent->Children().front());
    AddReward({RewardType::chest, 1, static_cast<int>(ChestType::planet)});
    for (const Card* card : NewCards(currentViewPlanet)) AddCard(*card);
}

GameObject& PlanetPreviewUI::AddReward(const RewardHolder& reward) {
    GameObject& tile = *rewardPohja.Make(rewardsParent);
    SetRewardImageOrPrefab(*tile.GetBelow<Image>(), reward);
    return tile;
}

// All lie in chests when he arrives, but for the speed of miners whom he has yet to meet there.
void PlanetPreviewUI::AddCard(const Card& card) {
    GameObject& tile = AddReward({RewardType::kortti, 1, card.ID});
    if (card.data.type != CardType::minerSpeedBoost) return;
    tile.GetBelow<CardSimpleUIObj>()->SetCaption(NumberedText("tier", card.data.AutominerUnlockTier()));
}

void PlanetPreviewUI::OnMoveButtonClick() {
    PrestigeControl::Instance()->AskForPlanetChange();
}

void PlanetPreviewUI::OnSkipButtonClick() {
    AvaruusUI::Instance()->PurchasePlanet(currentViewPlanet);
}
