#pragma once

#include "economy/skills/SkillType.h"
#include "engine/objects/Component.h"
#include "engine/routines/Routine.h"
#include "engine/ui/Button.h"

class Image;
class SkillTreeNode;
class SkillTreeUI;
class Text;

// A skill on the page of the skill trees: its picture, how far it is learnt, and what the next level takes. One that
// waits for others is a black shape behind a padlock, and tells which.
class SkillButton : public Component {
public:
    SkillType Type() const { return skillType; }
    void Init(SkillTreeNode& skillNode, SkillTreeUI& ui);
    void Refresh();

private:
    Routine<> OnPainettu();
    void TellWhatIsMissing() const;

    SkillType skillType = SkillType::TapFrenzyMultiplier;
    Ref<Text> skillText, levelText, priceText;
    Ref<GameObject> levelObjt, priceObjt, lukittuObjektit, valmisObjt;
    Ref<Image> skillImage;
    Ref<Button> button;
    FIELDS(skillType, skillText, levelText, priceText, levelObjt, priceObjt, lukittuObjektit, valmisObjt, skillImage,
           button)

    SkillTreeNode* node = nullptr;
    Ref<SkillTreeUI> treeUI;
    ControlColors colors, disabledColors;

    METHODS(OnPainettu)
    COMPONENT(SkillButton, Component)
};
