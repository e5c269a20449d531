#pragma once

#include <string_view>

#include "engine/data/Asset.h"
#include "engine/objects/Component.h"
#include "engine/render/Sprite.h"
#include "online/social/SocialUser.h"

struct ConsultantCustomizationData;

// A consultant as he looks: four pictures on top of each other, one for each thing he wears. ConsultantPreviewUI shows
// them on a canvas, CharacterCustomizationModule in the world.
class ConsultantFigure : public Component {
public:
    // What the look doesn't name, or nobody sells any more, is shown as everybody has it at first.
    void SetCustomizations(const ConsultantLook& look);
    void SetCustomization(std::string_view categoryID, std::string_view itemID);
    void SetCustomization(std::string_view categoryID, const ConsultantCustomizationData& item);

protected:
    enum Layer { EYES, SHIRT, HAT, SKIN };
    virtual void Show(Layer layer, Asset<Sprite> picture) = 0;

private:
    void Show(std::string_view categoryID, Asset<Sprite> picture);

    COMPONENT(ConsultantFigure, Component)
};
