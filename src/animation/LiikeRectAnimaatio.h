#pragma once

#include "animation/TransformAnimaatio.h"

// Slides a part of the screen in and out. Its keyframes are distances from the part's anchor.
class LiikeRectAnimaatio : public TransformAnimaatio {
public:
    void Aseta(Vector2 kohta) override;
    Vector2 HaePaikka() const override;

private:
    COMPONENT(LiikeRectAnimaatio, TransformAnimaatio)
};
