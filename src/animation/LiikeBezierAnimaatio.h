#pragma once

#include "animation/LiikeAnimaatio.h"

// Moves in a curve that bends towards one point.
class LiikeBezierAnimaatio : public LiikeAnimaatio {
public:
    void SetBezierValues(float newBezierX, float newBezierY);

    // The point at a share of a curve.
    static Vector2 Kaarella(Vector2 alku, Vector2 taivutus, Vector2 loppu, float osuus);

protected:
    void AsetaPaikka(float aika) override;

private:
    float bezierX = -1, bezierY = 3;

    FIELDS(bezierX, bezierY)
    METHODS(SetBezierValues)
    COMPONENT(LiikeBezierAnimaatio, LiikeAnimaatio)
};
