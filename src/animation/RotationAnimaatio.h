#pragma once

#include "animation/TransformAnimaatio.h"

// Turns its object, on the screen as in the world. Its keyframes are angles in degrees: the first tips it over, about
// the x axis, and the second turns it, about the z axis.
class RotationAnimaatio : public TransformAnimaatio {
public:
    // From 0 to 360.
    float HaeKulma() const;
    bool OnkoSamaKulma(float eulerZ) const;
    // The same angle as a number that lies between the two.
    float HaeKulmaValilta(float min, float max) const;

    void Aseta(Vector2 kohta) override;
    Vector2 HaePaikka() const override;
    void Kaynnista() override;

protected:
    void AsetaPaikka(float aika) override;

private:
    bool jatkuvaRotation = false;  // goes round for ever at its constant speed, in degrees a second

    FIELDS(jatkuvaRotation)
    COMPONENT(RotationAnimaatio, TransformAnimaatio)
};
