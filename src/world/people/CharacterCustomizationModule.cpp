#include "world/people/CharacterCustomizationModule.h"

#include "core/DataControl.h"
#include "engine/data/Define.h"
#include "foundation/lists/RandomPicks.h"
#include "online/social/SocialsData.h"

DEFINE_COMPONENT(CharacterCustomizationModule)

void CharacterCustomizationModule::SetRandomCustomizations() {
    for (const ConsultantCustomizationCategory& category :
         DataControl::SocialsData().consultantCustomizationCategories) {
        if (!category.items.empty()) SetCustomization(category.ID, GetRandom(category.items));
    }
}

void CharacterCustomizationModule::Show(Layer layer, Asset<Sprite> picture) {
    std::array{eyes, shirt, hat, skinColor}.at(layer)->SetSprite(picture);
}

float CharacterCustomizationModule::Height() const {
    float height = 0;
    for (const Ref<SpriteRenderer>& layer : {skinColor, hat}) {
        const Asset<Sprite> picture = layer->GetSprite();
        if (!picture) continue;
        height = std::max(height, (picture->drawn.max.y - picture->pivot.y) * picture->size.y);
    }
    return height * Object().Scale().y;
}
