#include "ui/SafeAreaWorldElementSiirtaja.h"

#include "engine/data/Define.h"
#include "engine/render/Camera.h"
#include "engine/ui/Canvas.h"

DEFINE_COMPONENT(SafeAreaWorldElementSiirtaja)

void SafeAreaWorldElementSiirtaja::OnCreate() {
    constexpr float korkeus = 102, siirto = 37;  // a bar so high raises it by so many of its own units
    const float palkki = (Canvas::SafeArea().min.y - Camera::GameArea().min.y) / Canvas::Scale();
    RectTransform rect = Object().CopyRect();
    rect.position.y += palkki / korkeus * siirto * Object().Scale().y;
    Object().SetRect(rect);
}
