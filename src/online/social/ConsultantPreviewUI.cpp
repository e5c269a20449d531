#include "online/social/ConsultantPreviewUI.h"

#include "core/DataControl.h"
#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "online/social/SocialsData.h"

DEFINE_COMPONENT(ConsultantPreviewUI)

void ConsultantPreviewUI::SetCustomizations(const ConsultantLook& look) {
    for (const char* category : {"eyes", "shirt", "hat", "skin_color"}) {
        const auto worn = look.find(category);
        SetCustomization(category, worn == look.end() ? "" : worn->second);
    }
}

void ConsultantPreviewUI::SetCustomization(std::string_view categoryID, std::string_view itemID) {
    if (Image* image = ImageOf(categoryID)) {
        image->SetSprite(DataControl::SocialsData().GetPicture(categoryID, itemID));
    }
}

void ConsultantPreviewUI::SetCustomization(std::string_view categoryID, const ConsultantCustomizationData& item) {
    if (Image* image = ImageOf(categoryID)) image->SetSprite(item.image);
}

Image* ConsultantPreviewUI::ImageOf(std::string_view categoryID) const {
    if (categoryID == "eyes") return eyes.Get();
    if (categoryID == "shirt") return shirt.Get();
    if (categoryID == "hat") return hat.Get();
    if (categoryID == "skin_color") return skinColor.Get();
    Log::Error("Unknown category {}", categoryID);
    return nullptr;
}
