#include "world/people/DialogCollection.h"

const Dialog* DialogiData::HaeRandom() const {
    return dialogi.empty() ? nullptr : &dialogi[deck.Deal(static_cast<int>(dialogi.size()))];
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
