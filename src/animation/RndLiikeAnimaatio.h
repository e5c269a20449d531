#pragma once

#include "animation/LiikeAnimaatio.h"

// Wanders about: walks to a random point of its area, rests, and walks on.
class RndLiikeAnimaatio : public LiikeAnimaatio {
public:
    // The area: its lower left and its upper right corner.
    void AsetaUudetKohdat(std::vector<Vector2> kulmat) override;
    void Kaynnista() override;

protected:
    void Init() override;

private:
    void AsetaSeuraavatKohdat();

    bool ignoreAlue = false;  // walks between its keyframes instead
    MinMaxVector2 alueVanha;
    MinMax delayRange;
    MinMax vakionopeusRange;

    FIELDS(ignoreAlue, alueVanha, delayRange, vakionopeusRange)
    COMPONENT(RndLiikeAnimaatio, LiikeAnimaatio)
};
