#pragma once

#include "core/IInitPCObj.h"
#include "engine/routines/Routine.h"
#include "foundation/objects/OnlyInScene.h"

// The button beside the street that shows the next galaxy, once the player may leave for it. For the first one it also
// speaks up.
class NewGalaxyUnlockedNotification : public OnlyInScene<NewGalaxyUnlockedNotification>, public IInitPCObj {
public:
    void OnCreate() override;
    void Init() override;

private:
    void CheckStatus();
    Routine<> TellOfFirstGalaxy();
    void OnClick();
    // He has dug on beyond the point where ores become too hard for this galaxy.
    static bool IsFingerDue();
    void ShowFinger() const;

    Ref<GameObject> button;
    FIELDS(button)

    METHODS(OnClick)
    COMPONENT(NewGalaxyUnlockedNotification, Component)
};
