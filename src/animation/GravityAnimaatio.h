#pragma once

#include "animation/LiikeAnimaatio.h"

// Falls from its first keyframe to its second, as long as that takes.
class GravityAnimaatio : public LiikeAnimaatio {
public:
    using LiikeAnimaatio::KohdanValiaika;
    float KohdanValiaika(int) const override { return laskettuValiaika; }
    void Kaynnista() override;

protected:
    void InitKohdat() override;
    void AsetaPaikka(float aika) override;
    virtual float LaskeKohdanValiaika() const;
    float Putoamisaika(float korkeus) const;
    // Where something thrown is after a while.
    Vector2 Lennossa(Vector2 mista, Vector2 nopeus, float aika) const;

    float gravityScale = 9.81f;  // units a second, each second

private:
    float laskettuValiaika = 0;

    FIELDS(gravityScale)
    COMPONENT(GravityAnimaatio, LiikeAnimaatio)
};
