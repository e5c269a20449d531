#include "progression/cards/CardUIObj.h"

#include <algorithm>

#include "core/RarityAliakset.h"
#include "core/inventory/Inventory.h"
#include "core/inventory/InventorySaveData.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/numbers/Numbers.h"
#include "foundation/texts/Texts.h"
#include "progression/cards/Card.h"
#include "progression/cards/CardLevelContainer.h"
#include "progression/cards/CardPreviewUI.h"
#include "progression/cards/CardSimpleUIObj.h"

DEFINE_COMPONENT(CardUIObj)

namespace {

constexpr Color BRIGHT, DIM{0.6f, 0.66f, 0.78f, 1}, DARK{0.36f, 0.41f, 0.53f, 1}, SHADOW{0.2f, 0.25f, 0.37f, 1};

}  // namespace

void CardUIObj::InitCard(const Card& newCard) {
    card = &newCard;
    tile->InitCard(newCard);
    lvlProsenttiSisus->tint = card->data.RarityAlias().vari;
    UpdateUI();
}

void CardUIObj::UpdateUI() {
    const bool isOwned = card->IsOwned(), isLocked = !card->IsUnlocked();
    const Color frame = isOwned ? BRIGHT : isLocked ? DARK : DIM;
    tile->SetTint(frame, isLocked ? SHADOW : frame);
    ownedObjs->SetActive(isOwned);
    newObjs->SetActive(IsNew());
    levelupObjs->SetActive(isOwned && card->CanLevelUp());
    missingUpgradeCurrencyObjs->SetActive(isOwned && card->MissingCardCurrency());
    lockedUnlockText->SetText(isOwned ? "" : isLocked ? "<sprite=10> " + card->GetUnlockText() : "?");
    if (isOwned) ShowProgress();
}

void CardUIObj::ShowProgress() {
    const CardLevelContainer progress(*card);
    lvlTeksti->SetText(NumberedText("lvl", progress.level));
    maaraTeksti->SetText(progress.ProgressStr());
    lvlProsenttiSisus->SetFill(Clamp01(progress.ProgressPercentage()));
}

bool CardUIObj::IsNew() const {
    return card->IsOwned() && !Inventory::SaveData().newNotificationsCompleted.contains(card->ID);
}

void CardUIObj::MarkSeen() {
    if (IsNew()) Inventory::SaveData().newNotificationsCompleted.insert(card->ID);
}

void CardUIObj::OnCardClicked() {
    MarkSeen();
    newObjs->SetActive(false);
    CardPreviewUI::Open(*card, false);
}
