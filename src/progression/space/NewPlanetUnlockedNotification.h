#pragma once

#include "core/IInitPCObj.h"
#include "foundation/objects/OnlyInScene.h"

class Image;

// The button beside the street that shows the next planet, once this one is done.
class NewPlanetUnlockedNotification : public OnlyInScene<NewPlanetUnlockedNotification>, public IInitPCObj {
public:
    // While that planet still flies there, it stays hidden. Where there is no screen, this does nothing.
    static void SetSplashAnimationRunning(bool isRunning);

    void OnCreate() override;
    void Init() override;

private:
    void Refresh();
    void OnClick();

    Ref<GameObject> button;
    Ref<Image> palloImg;
    FIELDS(button, palloImg)

    bool newPlanetSplashAnimationRunning = false;
    METHODS(OnClick)
    COMPONENT(NewPlanetUnlockedNotification, Component)
};
