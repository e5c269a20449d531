#pragma once

#include <string>

#include "core/InitPCComponent.h"

class Image;
class Text;

// Tells the mine's level wherever it is asked for: "Lvl 12", if wanted with a picture of what the pit looks like there,
// and with ice while the mine is frozen.
class MineLevelText : public InitPCComponent {
public:
    // The same words for any level.
    static std::string Of(int level);

    void Init() override;

private:
    void Refresh();
    void RefreshIce();

    Ref<Text> lvlTeksti;
    Ref<Image> levelIcon;
    Ref<GameObject> frozenObjects;
    FIELDS(lvlTeksti, levelIcon, frozenObjects)

    COMPONENT(MineLevelText, InitPCComponent)
};
