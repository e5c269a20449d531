#include "progression/cards/CardUnlockedUI.h"

#include <algorithm>

#include "core/DataControl.h"
#include "engine/data/Define.h"
#include "engine/ui/GridLayout.h"
#include "engine/ui/Text.h"
#include "progression/cards/CardSimpleUIObj.h"
#include "progression/cards/CardsData.h"
#include "sound/MusicManager.h"

DEFINE_COMPONENT(NewCardObj)
DEFINE_COMPONENT(CardUnlockedUI)

void NewCardObj::Init(int cardID) {
    const Card& card = *DataControl::CardsData().GetCardByID(cardID);
    tile->InitCard(card);
    cardName->SetText(card.data.name.Value());
}

void CardUnlockedUI::ApplySetup(const CardUnlockedSetup& setup) {
    constexpr int mostInRow = 3;
    cards->SetColumns(std::min(static_cast<int>(setup.cardIDs.size()), mostInRow));
    for (int ID : setup.cardIDs) cardUIObj.Make(&cards->Object())->Init(ID);
    MusicManager::PlaySoundNow("CardUnlocked");
    CallLater(&CardUnlockedUI::AllowToContinue, blockContinueForSeconds);
}

void CardUnlockedUI::OnContinueClicked() {
    if (continueEnabled) RemoveWindow();
}
