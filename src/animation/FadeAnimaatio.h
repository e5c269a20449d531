#pragma once

#include "animation/ArvoAnimaatio.h"

// Lets something appear and vanish. Its keyframes are opacities.
class FadeAnimaatio : public ArvoAnimaatio<float> {
public:
    FadeAnimaatio() : ArvoAnimaatio({0, 1}) {}

    void FadeIn(float kesto) { Fade(0, 1, kesto); }
    void FadeOut(float kesto) { Fade(1, 0, kesto); }
    // As long as the last time.
    void FadeIn(float alkukohta, float loppukohta) { Fade(alkukohta, loppukohta, valiaika); }
    void FadeOut(float alkukohta, float loppukohta) { Fade(alkukohta, loppukohta, valiaika); }
    void Fade(float alkukohta, float loppukohta, float kesto);
    // Shows its object, or lets it fade away; at once where nobody would see that.
    void ShowOrFade(bool shows);

    void Pysayta() override;

private:
    bool tyhjaPaadyssa = false;  // can't be seen once it has stopped

    FIELDS(mehustus, kohdat, tyhjaPaadyssa)
    METHODS(FadeIn, FadeOut, Aseta)
    COMPONENT(FadeAnimaatio, Animaatio)
};
