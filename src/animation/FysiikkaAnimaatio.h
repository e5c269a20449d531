#pragma once

#include "animation/GravityAnimaatio.h"

// Is thrown in a high arc and lands on a point.
class FysiikkaAnimaatio : public GravityAnimaatio {
public:
    float apexHeight = 5;  // how far it rises above its start
    Vector2 loppuPos;

    void Kaynnista() override;
    void Kaynnista(float newApexHeight);

    // Whether an arc of its height reaches the point from there, and the lowest that does.
    bool OnkoMahdollista(Vector2 nykyinenPaikka) const { return loppuPos.y <= nykyinenPaikka.y + apexHeight; }
    float PieninMahdollinenApexHeight(Vector2 nykyinenPaikka) const;

protected:
    void AsetaPaikka(float aika) override;
    float LaskeKohdanValiaika() const override;

private:
    bool pakotaApexHeight = true;  // rises higher where it must
    Vector2 initialPos, initialVelocity;

    FIELDS(apexHeight, loppuPos, pakotaApexHeight)
    COMPONENT(FysiikkaAnimaatio, GravityAnimaatio)
};
