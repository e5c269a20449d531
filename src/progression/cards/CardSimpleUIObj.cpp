#include "progression/cards/CardSimpleUIObj.h"

#include "core/DataControl.h"
#include "core/RarityAliakset.h"
#include "core/inventory/RewardHolder.h"
#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"
#include "progression/cards/Card.h"
#include "progression/cards/CardPreviewUI.h"
#include "progression/cards/CardsData.h"

DEFINE_COMPONENT(CardSimpleUIObj)

void CardSimpleUIObj::InitCard(const Card& newCard) {
    card = &newCard;
    const CardData& data = card->data;
    kortinReunat->SetSprite(data.RarityAlias().korttiEtu);
    mainImg->SetSprite(data.icon);
    const Asset<Sprite> extra = data.GetExtraIcon();
    extraImg->Object().SetActive(static_cast<bool>(extra));
    if (extra) extraImg->SetSprite(extra);
}

void CardSimpleUIObj::ShowReward(const RewardHolderBase& reward) {
    if (const Card* known = DataControl::CardsData().GetCardByID(reward.alatyyppi)) {
        InitCard(*known);
        if (!caption) return;
        caption->SetText(known->IsOwned() ? NumberedText("lvl", known->Level()) : Localization::FromKey("new card"));
    } else {
        Log::Error("Card {} null", reward.alatyyppi);
    }
}

void CardSimpleUIObj::SetCaption(const std::string& text) {
    caption->SetText(text);
}

void CardSimpleUIObj::OnCardClick() {
    if (card) CardPreviewUI::Open(*card, true);
}

void CardSimpleUIObj::SetTint(Color ofFrame, Color ofPicture) {
    kortinReunat->tint = ofFrame;
    mainImg->tint = extraImg->tint = ofPicture;
}
