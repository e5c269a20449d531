#include "animation/CameraZoomAnimaatio.h"

#include "engine/data/Define.h"
#include "engine/render/Camera.h"

DEFINE_COMPONENT(CameraZoomAnimaatio)

Camera& CameraZoomAnimaatio::Cam() {
    if (!cam) cam = Get<Camera>();
    return *cam;
}

float CameraZoomAnimaatio::Zoom() {
    return Cam().halfHeight;
}

void CameraZoomAnimaatio::Aseta(float orthoSize) {
    Cam().halfHeight = orthoSize;
}

void CameraZoomAnimaatio::ZoomTo(float loppu) {
    Pysayta();
    AsetaUudetKohdat({Zoom(), loppu});
    AloitaAlusta();
}

void CameraZoomAnimaatio::KaynnistaArvoilla(float alku, float loppu, float uusiValiaika) {
    AsetaUudetArvot(alku, loppu, uusiValiaika);
    Kaynnista();
}
