#pragma once

#include "animation/FadeAnimaatio.h"

class SpriteRenderer;

// Fades a picture in the world.
class FadeSpriteAnimaatio : public FadeAnimaatio {
public:
    void Aseta(float opacity) override;

protected:
    void Init() override;

private:
    Ref<SpriteRenderer> sr;

    COMPONENT(FadeSpriteAnimaatio, FadeAnimaatio)
};
