#include "online/social/ConsultantFigure.h"

#include <algorithm>
#include <array>

#include "core/DataControl.h"
#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "online/social/SocialsData.h"

DEFINE_COMPONENT(ConsultantFigure)

static constexpr std::array<std::string_view, 4> categories{"eyes", "shirt", "hat", "skin_color"};

void ConsultantFigure::SetCustomizations(const ConsultantLook& look) {
    for (std::string_view category : categories) {
        const auto worn = look.find(std::string(category));
        SetCustomization(category, worn == look.end() ? "" : worn->second);
    }
}

void ConsultantFigure::SetCustomization(std::string_view categoryID, std::string_view itemID) {
    Show(categoryID, DataControl::SocialsData().GetPicture(categoryID, itemID));
}

void ConsultantFigure::SetCustomization(std::string_view categoryID, const ConsultantCustomizationData& item) {
    Show(categoryID, item.image);
}

void ConsultantFigure::Show(std::string_view categoryID, Asset<Sprite> picture) {
    const auto category = std::ranges::find(categories, categoryID);
    if (category == categories.end()) return Log::Error("Unknown category {}", categoryID);
    Show(static_cast<Layer>(category - categories.begin()), picture);
}
