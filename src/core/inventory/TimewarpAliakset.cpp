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
