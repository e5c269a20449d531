#pragma once

#include "animation/GravityAnimaatio.h"

// Is thrown off with some speed, and falls until it meets the floor.
class FysiikkaAnimaatio2 : public GravityAnimaatio {
public:
    void Kaynnista() override;
    void Kaynnista(Vector2 newInitialVelocity);
    Vector2 HaePutoamiskohta() const;

protected:
    void AsetaPaikka(float aika) override;
    float LaskeKohdanValiaika() const override;

private:
    float pohja = 0;  // the floor's height
    Vector2 initialVelocity, initialPos;

    FIELDS(pohja, initialVelocity)
    COMPONENT(FysiikkaAnimaatio2, GravityAnimaatio)
};
