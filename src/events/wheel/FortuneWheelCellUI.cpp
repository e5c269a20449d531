#include "events/wheel/FortuneWheelCellUI.h"

#include "core/inventory/RewardAlias.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "events/wheel/FortuneWheelData.h"

DEFINE_COMPONENT(FortuneWheelCellUI)

void FortuneWheelCellUI::Init(const FortuneWheelCellData& cellData) {
    const RewardHolder& reward = cellData.reward;
    prizeName->SetText(reward.tyyppi == RewardType::chest ? "x" + reward.AmountStr() : reward.ShortFormat());
    if (const auto alias = reward.GetRewardAlias()) displayImage->SetSprite(alias->paakuva);
}
