#include "core/inventory/TimewarpAliakset.h"

#include "engine/data/Define.h"
#include "foundation/FormatExtensions.h"
#include "foundation/Lists.h"

std::string TimewarpData::ElementName() const {
    return fmt::format("{} ({})", FormatTime(timewarpAika), tunnistenimi);
}

const TimewarpData& TimewarpAliakset::HaeLahin(int alatyyppi) const {
    return GetSafe(data, alatyyppi);
}

const TimewarpData* TimewarpAliakset::HaeAjalla(float t) const {
    auto timewarp = std::ranges::find(data, t, &TimewarpData::timewarpAika);
    return timewarp == data.end() ? nullptr : &*timewarp;
}

const TimewarpData* TimewarpAliakset::HaeIDlla(int ID) const {
    auto isIt = [&](const TimewarpData& timewarp) { return timewarp.inventoryItem && timewarp.ID == ID; };
    auto timewarp = std::ranges::find_if(data, isIt);
    return timewarp == data.end() ? nullptr : &*timewarp;
}
