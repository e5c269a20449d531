#include "core/inventory/TimewarpAliakset.h"

#include "engine/data/Define.h"
#include "foundation/lists/Lists.h"
#include "foundation/texts/FormatExtensions.h"

template Asset<TimewarpAliakset> LoadAsset(const std::string& name);

std::string TimewarpData::ElementName() const {
    return fmt::format("{} ({})", FormatTime(timewarpAika), tunnistenimi);
}

const TimewarpData& TimewarpAliakset::HaeLahin(int alatyyppi) const {
    return GetSafe(data, alatyyppi);
}
