#pragma once

#include <string_view>

#include "engine/objects/Component.h"
#include "engine/ui/Image.h"
#include "online/social/SocialUser.h"

struct ConsultantCustomizationData;

// How a consultant looks, on a canvas: four pictures on top of each other, one for each thing he wears.
// "online/ConsultantPreview" shows all of him, "online/ConsultantPortrait" his head in a frame.
class ConsultantPreviewUI : public Component {
public:
    // What the look doesn't name, or nobody sells any more, is shown as everybody has it at first.
    void SetCustomizations(const ConsultantLook& look);
    void SetCustomization(std::string_view categoryID, std::string_view itemID);
    void SetCustomization(std::string_view categoryID, const ConsultantCustomizationData& item);

private:
    // None, and an error, if he has nothing of that kind.
    Image* ImageOf(std::string_view categoryID) const;

    Ref<Image> eyes, shirt, hat, skinColor;
    FIELDS(eyes, shirt, hat, skinColor)
    COMPONENT(ConsultantPreviewUI, Component)
};
