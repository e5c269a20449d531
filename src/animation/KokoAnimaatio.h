#pragma once

#include "animation/TransformAnimaatio.h"

// Lets its object grow and shrink. Its keyframes are scales: [1, 1] is the object as it is.
class KokoAnimaatio : public TransformAnimaatio {
public:
    void Aseta(Vector2 kohta) override { Object().SetScale(kohta); }
    Vector2 HaePaikka() const override { return Object().Scale(); }

private:
    COMPONENT(KokoAnimaatio, TransformAnimaatio)
};
