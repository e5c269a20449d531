#pragma once

#include "engine/objects/Component.h"
#include "engine/routines/Routine.h"
#include "engine/ui/Button.h"

class Image;
class SkillTreeNode;
class Text;

// The last skill of all: the rainbow balloon, with how much is still to be learnt until it inflates. Who has it can let
// one fly for power points, and the first for nothing.
class RainbowBalloonButton : public Component {
public:
    void OnEnable() override;
    void Refresh();

private:
    Routine<> OnPainettu();
    Routine<> OnSpawnPainettu();
    static bool IsFirstFree();
    static int SpawnPrice();

    Ref<Text> skillText, levelText, unlockText, spawnPriceText;
    Ref<GameObject> spawnRainbowBalloonButton, levelObjt, unlockObjt, lukittuObjektit;
    Ref<Image> skillImage, unlockBar;
    Ref<Button> button;
    FIELDS(skillText, levelText, unlockText, spawnPriceText, spawnRainbowBalloonButton, levelObjt, unlockObjt,
           lukittuObjektit, skillImage, unlockBar, button)

    SkillTreeNode* node = nullptr;
    ControlColors colors;

    METHODS(OnPainettu, OnSpawnPainettu)
    COMPONENT(RainbowBalloonButton, Component)
};
