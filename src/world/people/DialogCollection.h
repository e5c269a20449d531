#pragma once

#include <vector>

#include "engine/data/Asset.h"
#include "world/people/DialogiData.h"

// What a group of people has to say, by occasion.
struct DialogCollection {
    std::vector<Asset<DialogiData>> dialogit;
    FIELDS(dialogit)

    // None if they have nothing to say then.
    Asset<DialogiData> Get(DialogType type) const;
    const Dialog* GetRandom(DialogType type) const;
};
