#pragma once

#include "animation/FadeAnimaatio.h"

class CanvasGroup;

// Fades a part of the screen with all that lies in it.
class FadeCanvasGroupAnimaatio : public FadeAnimaatio {
public:
    // Does nothing before it was first shown.
    void Aseta(float opacity) override;

protected:
    void Init() override;

private:
    Ref<CanvasGroup> cGroup;

    COMPONENT(FadeCanvasGroupAnimaatio, FadeAnimaatio)
};
