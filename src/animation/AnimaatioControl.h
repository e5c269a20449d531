#pragma once

#include <vector>

#include "foundation/objects/SingletonDestroy.h"

class Animaatio;

// Moves all animations of the scene on, once a frame.
class AnimaatioControl : public SingletonDestroy<AnimaatioControl> {
public:
    void AddAnim(Animaatio& anim);
    void RemoveAnim(Animaatio& anim);
    int AnimCount() const { return static_cast<int>(animaatiot.size()); }
    int KaynnissaOlevatAnimaatiot() const;

    void OnUpdate() override;

private:
    // In the order they came; those that are hidden or destroyed leave it at once.
    std::vector<Animaatio*> animaatiot;

    COMPONENT(AnimaatioControl, Component)
};
