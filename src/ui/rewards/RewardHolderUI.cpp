#include "ui/rewards/RewardHolderUI.h"

#include "core/inventory/RewardHolder.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "ui/rewards/RewardImage.h"

DEFINE_COMPONENT(RewardHolderUI)

void RewardHolderUI::Aseta(const RewardHolder& reward) {
    switch (reward.tyyppi) {
        case RewardType::timeWarp:
            SetRewardText(reward.FullFormat());
            break;
        case RewardType::nMinutesOfProfit:
        case RewardType::nMinutesOfAutobuy:
            SetRewardText(reward.ShortFormat());
            break;
        default:
            SetRewardText(Format(reward.maara));
    }
    SetRewardImageOrPrefab(*mainImg, reward, reward.tyyppi == RewardType::chest ? 1 : 0);
}

void RewardHolderUI::AsetaSanoin(const RewardHolder& reward) {
    Aseta(reward);
    if (reward.tyyppi == RewardType::nMinutesOfProfit) SetRewardText(reward.FullFormat());
}

void RewardHolderUI::SetRewardText(const std::string& text) {
    rewardTeksti->SetText(text);
}
