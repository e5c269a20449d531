#include "shop/offers/OfferCustomElement.h"

#include "core/inventory/RewardAlias.h"
#include "core/inventory/RewardHolder.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/rewards/RewardImage.h"

DEFINE_COMPONENT(OfferCustomElement)

void OfferCustomElement::ShowMore(const RewardHolder& reward) {
    constexpr int LARGE_CHEST = 2;
    itemAmountText->SetText(AmountOf(reward));
    const bool isChest = reward.tyyppi == RewardType::chest;
    if (isChest || reward.tyyppi == RewardType::kortti)
        SetRewardImageOrPrefab(*itemImg, reward, isChest ? LARGE_CHEST : 0);
    const std::optional<RewardAlias> alias = reward.GetRewardAlias();
    if (!alias) return;
    toinen->Object().SetActive(isChest && reward.maara > 1);
    toinen->SetSprite(alias->extrakuva);
    if (nimiteksti) nimiteksti->SetText(alias->nimi);
}
