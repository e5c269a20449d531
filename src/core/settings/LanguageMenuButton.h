#pragma once

#include "engine/objects/Component.h"

class Image;
class Text;

// Shows which language the game speaks, on the button that leads to the others.
class LanguageMenuButton : public Component {
public:
    void OnEnable() override;

private:
    Ref<Text> languageText;
    Ref<Image> picture;

    FIELDS(languageText, picture)
    COMPONENT(LanguageMenuButton, Component)
};
