#include "mine/pit/MineshaftNextRewardUI.h"

#include "core/inventory/RewardAlias.h"
#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "mine/MineLevelMilestone.h"
#include "mine/display/MineLevelText.h"

DEFINE_COMPONENT(MineshaftNextRewardUI)

void MineshaftNextRewardUI::Init(const MineLevelMilestone& milestone) {
    auto alias = milestone.Reward()->GetRewardAlias();
    Object().SetActive(alias.has_value());
    if (!alias) {
        Log::Error("Alias for reward {} is null.", milestone.Reward()->ToString());
        return;
    }
    nextRewardImage->SetSprite(milestone.isHidden ? hiddenImage : alias->paakuva);
    nextRewardLevel->SetText(MineLevelText::Of(milestone.level));
}

void MineshaftNextRewardUI::SetAlpha(float alpha) {
    canvasGroup->opacity = alpha;
}
