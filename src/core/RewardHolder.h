#pragma once

#include <string>

#include "core/RewardType.h"
#include "engine/data/Asset.h"
#include "engine/numbers/BigDouble.h"
#include "engine/render/Sprite.h"
#include "foundation/Unbuilt.h"

class Image;

// Something that the player is given, and how much of it.
struct RewardHolder {
    UNBUILT;
    RewardType tyyppi = RewardType::coins;
    BigDouble maara;
    int alatyyppi = 0;
    FIELDS(tyyppi, maara, alatyyppi)

    // "3 × 2h", or shorter where there is little room.
    std::string FullFormat() const;
    std::string ShortFormat() const;
};

// Shows what the reward is; things that have a look of their own come in the place of the picture.
void SetRewardImageOrPrefab(Image& image, const RewardHolder& reward, int index = 0);
