#pragma once

#include "core/InitPCComponent.h"
#include "world/camera/SwipePoint.h"

class CanvasGroup;

// What belongs to one spot of the street and lies on the screen: it fades as the player looks away from there.
class CamSeuraaFade : public InitPCComponent {
public:
    void Init() override;

private:
    void PaivitaOpacity();

    Ref<CanvasGroup> canvasGroup;
    SwipePoint targetSwipepaikatTehdas = SwipePoint::Mining;
    float maxDiff = 4;  // so far from there it can't be seen any more
    FIELDS(canvasGroup, targetSwipepaikatTehdas, maxDiff)
    COMPONENT(CamSeuraaFade, InitPCComponent)
};
