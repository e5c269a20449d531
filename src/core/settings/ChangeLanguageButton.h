#pragma once

#include "engine/objects/Component.h"
#include "engine/routines/Routine.h"
#include "engine/ui/Button.h"
#include "foundation/texts/Language.h"

class Image;
class Text;

// One language of the menu. The game starts anew to speak another.
class ChangeLanguageButton : public Component {
public:
    void Init(Language newLanguage);

private:
    Routine<> OnClick();

    Ref<Button> button;
    Ref<Text> languageName;
    Ref<Image> picture;
    Ref<GameObject> chosen;  // marks the one that the game speaks now
    FIELDS(button, languageName, picture, chosen)

    Language language = Language::English;
    COMPONENT(ChangeLanguageButton, Component)
};
