#pragma once

#include "engine/data/Asset.h"
#include "engine/data/Template.h"
#include "engine/objects/Component.h"
#include "engine/render/Sprite.h"
#include "foundation/texts/Language.h"

class ChangeLanguageButton;

// The page of the settings with a button for each language.
class LanguageMenu : public Component {
public:
    // Something good to eat from where it is spoken: flags are for countries.
    static Asset<Sprite> PictureOf(Language language);

    void OnEnable() override;

private:
    Template<ChangeLanguageButton> changeLanguageButton;
    Ref<GameObject> buttonParentTransform;
    FIELDS(changeLanguageButton, buttonParentTransform)

    bool initialized = false;
    COMPONENT(LanguageMenu, Component)
};
