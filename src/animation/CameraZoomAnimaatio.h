#pragma once

#include "animation/ArvoAnimaatio.h"

class Camera;

// Moves a camera nearer and farther. Its keyframes are half the height of what it sees; where it is stopped, it stays.
class CameraZoomAnimaatio : public ArvoAnimaatio<float> {
public:
    CameraZoomAnimaatio() : ArvoAnimaatio({1, 1}) {}

    float Zoom();
    // From how it is now.
    void ZoomTo(float loppu);
    void KaynnistaArvoilla(float alku, float loppu, float uusiValiaika);
    void Aseta(float orthoSize) override;

    void Pysayta() override { Animaatio::Pysayta(); }
    void Nollaa() override { Animaatio::Nollaa(); }

protected:
    void OnAnimKohtaValmis() override { Animaatio::OnAnimKohtaValmis(); }

private:
    Camera& Cam();

    Ref<Camera> cam;

    FIELDS(mehustus, kohdat)
    METHODS(ZoomTo, Aseta)
    COMPONENT(CameraZoomAnimaatio, Animaatio)
};
