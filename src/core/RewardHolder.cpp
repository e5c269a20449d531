#include "core/RewardHolder.h"

#include "engine/ui/Image.h"
#include "foundation/FormatExtensions.h"

std::string RewardHolder::FullFormat() const {
    UNBUILT;
    return ShortFormat();
}

std::string RewardHolder::ShortFormat() const {
    UNBUILT;
    return Format(maara);
}

void SetRewardImageOrPrefab(Image& image, const RewardHolder& reward, int) {
    UNBUILT;
    image.SetSprite(Sprite::Find(reward.tyyppi == RewardType::diamonds ? "icons/diamond" : "icons/coin"));
}
