#include "progression/chests/ChestOpeningSummaryObj.h"

#include "core/inventory/RewardAlias.h"
#include "core/inventory/RewardHolder.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "progression/cards/CardSimpleUIObj.h"
#include "progression/chests/Chest.h"

DEFINE_COMPONENT(ChestOpeningSummaryObj)

void ChestOpeningSummaryObj::Init(const RewardHolder& reward) {
    const bool isCard = reward.tyyppi == RewardType::kortti;
    card->catchesPointers = isCard;
    if (isCard) {
        tile->ShowReward(reward);
    } else {
        const RewardAlias looks = *reward.GetRewardAlias();
        if (looks.korttiEtu) card->SetSprite(looks.korttiEtu);
        img->SetSprite(looks.paakuva);
    }

    if (IsTime(reward)) {
        maaraTeksti->SetText(reward.ShortFormat());
    } else {
        maaraTeksti->SetText((reward.IsCard() ? "x" : "") + Format(reward.maara));
    }
}
