#include "core/inventory/RewardAlias.h"

#include "core/inventory/RewardHolder.h"
#include "engine/ui/Image.h"
#include "foundation/Unbuilt.h"

void SetRewardImageOrPrefab(Image& image, const RewardHolderBase& reward, int) {
    UNBUILT;
    image.SetSprite(Sprite::Find(reward.tyyppi == RewardType::diamonds ? "icons/diamond" : "icons/coin"));
}
