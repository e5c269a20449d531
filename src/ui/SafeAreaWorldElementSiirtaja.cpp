#include "ui/SafeAreaWorldElementSiirtaja.h"

#include "engine/data/Define.h"
#include "engine/render/Camera.h"
#include "engine/ui/Canvas.h"

DEFINE_COMPONENT(SafeAreaWorldElementSiirtaja)

void SafeAreaWorldElementSiirtaja::OnCreate() {
    constexpr float pikselit = 102, siirto = 37;  // a bar of so many pixels raises it by so many units
    float palkki = Canvas::SafeArea().min.y - Camera::GameArea().min.y;
    RectTransform rect = *Object().Rect();
    rect.position.y += palkki / pikselit * siirto;
    Object().SetRect(rect);
}
