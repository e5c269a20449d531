#pragma once

#include "engine/objects/Component.h"
#include "engine/ui/Button.h"
#include "foundation/texts/LocalizedString.h"
#include "progression/UnlockPoints.h"

class Text;

// A button of something that isn't open from the start. While it is locked it has another look, and a tap tells where
// it opens.
class LukitusObj : public Component {
public:
    void AsetaLukittu(bool lukittu);
    void OnLockedButtonClicked();

private:
    ProgressPoint Point() const;
    bool IsNear() const;
    // He has come far enough, and something else is missing.
    bool IsUpToPlayer() const;

    Ref<GameObject> avattuObjt, lukittuObjt;
    Ref<Button> paaNappi;
    Ref<Text> milloinTeksti;  // at the padlock, if there is room for it
    bool enableLockedTooltip = false;
    LocalizedString lockedtitle, whatIsMissing;  // the latter where the level alone doesn't open it
    UnlockPoint unlockpoint = UnlockPoint::Shop;
    Asset<Sprite> unlockSprite;

    FIELDS(avattuObjt, lukittuObjt, paaNappi, milloinTeksti, enableLockedTooltip, lockedtitle, whatIsMissing,
           unlockpoint, unlockSprite)
    METHODS(OnLockedButtonClicked)
    COMPONENT(LukitusObj, Component)
};
