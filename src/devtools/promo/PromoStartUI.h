#pragma once

#include "engine/data/Template.h"
#include "engine/objects/Component.h"
#include "foundation/texts/Language.h"

class Button;

// The first screen at a fair: whoever comes by chooses his language, and plays from the very beginning. It is the scene
// "PromoStart", and only works for developers who have named a save folder for it: each choice ends the game before.
class PromoStartUI : public Component {
public:
    // In the save of a game that began here: strangers play it, so it shows no log and offers nobody's cloud save.
    static constexpr const char* PROMO_KEY = "PromoVersion";

    void OnStart() override;
    static void StartNewPromoGame(Language language);

private:
    Template<Button> languageButton;
    Ref<GameObject> buttonParentTransform;
    FIELDS(languageButton, buttonParentTransform)
    METHODS(StartNewPromoGame)
    COMPONENT(PromoStartUI, Component)
};
