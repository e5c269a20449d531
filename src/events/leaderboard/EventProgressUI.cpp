#include "events/leaderboard/EventProgressUI.h"

#include <algorithm>

#include "animation/Animaatio.h"
#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "core/inventory/RewardAlias.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "events/EventData.h"
#include "events/leaderboard/EventRewardsUI.h"
#include "foundation/lists/Lists.h"
#include "foundation/texts/FormatExtensions.h"
#include "mine/Kaivos.h"
#include "mine/MineLevelMilestone.h"
#include "ui/Rows.h"

DEFINE_COMPONENT(EventProgressUI)

void EventProgressUI::Init() {
    const auto isKey = [](const MineLevelMilestone& level) {
        return level.Reward() && level.Reward()->tyyppi == RewardType::eventKey;
    };
    KeepRows(keyProgressImages, keyObj, keyParentTr, std::ranges::count_if(DataControl::Kaivos().Milestones(), isKey));
    DataControl::Inventory().OnEventKeysChanged.Add(this, &EventProgressUI::OnKeysChanged);
    RefreshKeyProgressUI();
    HandleNextKeyReward();
}

void EventProgressUI::OnKeysChanged() {
    RefreshKeyProgressUI();
    ShowReward(DataControl::Inventory().EventKeys() - 1, true);
    nextKeyRewardAnimation->AloitaAlusta();
    CancelCall(&EventProgressUI::HandleNextKeyReward);
    CallLater(&EventProgressUI::HandleNextKeyReward, keyRewardAnimationCooldown);
}

void EventProgressUI::RefreshKeyProgressUI() {
    const int keys = DataControl::Inventory().EventKeys(), all = static_cast<int>(keyProgressImages.size());
    keysCollectedText->SetText(MuotoileLuku(keys) + "/" + MuotoileLuku(all));
    for (int i = 0; i < all; ++i) keyProgressImages[i]->tint = i < keys ? keyUnlockedColor : keyLockedColor;
}

void EventProgressUI::HandleNextKeyReward() {
    const int keys = DataControl::Inventory().EventKeys();
    ShowReward(keys, keys >= std::ssize(DataControl::ActiveEventData().keyRewards->keyRewards));
}

void EventProgressUI::ShowReward(int index, bool isWon) {
    const RewardHolderDefaultGame& reward = GetSafe(DataControl::ActiveEventData().keyRewards->keyRewards, index);
    if (const std::optional<RewardAlias> looks = reward.GetRewardAlias()) nextKeyRewardImg->SetSprite(looks->paakuva);
    nextKeyRewardUnlockedObj->SetActive(isWon);
}

void EventProgressUI::OnUIClicked() {
    EventRewardsUI::Instance()->ShowCurrent(EventRewardsUI::Category::KeyRewards);
}
