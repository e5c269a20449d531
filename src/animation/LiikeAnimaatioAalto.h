#pragma once

#include "animation/LiikeAnimaatio.h"

// Bobs up and down on its way, as what flies or floats does.
class LiikeAnimaatioAalto : public LiikeAnimaatio {
public:
    void Aseta(Vector2 kohta) override;

private:
    float amplitudi = 0.15f;
    float aaltoNopeusY = 1;  // radians a second
    float sinMuutos = 0;

    FIELDS(amplitudi, aaltoNopeusY)
    COMPONENT(LiikeAnimaatioAalto, LiikeAnimaatio)
};
