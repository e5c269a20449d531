#pragma once

#include "animation/KuvaAnimaatio.h"

class SpriteRenderer;

// A flip-book in the world.
class SpriteAnimaatio : public KuvaAnimaatio {
protected:
    void Init() override;
    void Aseta(Asset<Sprite> sprite) override;

private:
    Ref<SpriteRenderer> sr;

    COMPONENT(SpriteAnimaatio, KuvaAnimaatio)
};
