#include "world/people/DialogCollection.h"

#include "foundation/RandomPicks.h"

const Dialog* DialogiData::HaeRandom() const {
    return dialogi.empty() ? nullptr : &::GetRandom(dialogi);
}

Asset<DialogiData> DialogCollection::Get(DialogType type) const {
    for (Asset<DialogiData> lines : dialogit) {
        if (lines->type == type) return lines;
    }
    return {};
}

const Dialog* DialogCollection::GetRandom(DialogType type) const {
    Asset<DialogiData> lines = Get(type);
    return lines ? lines->HaeRandom() : nullptr;
}
