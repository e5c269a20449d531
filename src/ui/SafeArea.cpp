#include "ui/SafeArea.h"

#include "engine/data/Define.h"
#include "engine/render/Camera.h"
#include "engine/ui/Canvas.h"

DEFINE_COMPONENT(SafeArea)

void SafeArea::OnUpdate() {
    if (safeArea != Canvas::SafeArea() || screen != Camera::GameArea()) Sovita();
}

void SafeArea::Sovita() {
    safeArea = Canvas::SafeArea();
    screen = Camera::GameArea();
    RectTransform rect = *Object().Rect();
    rect.anchorMin = (safeArea.min - screen.min) / screen.Size();
    rect.anchorMax = (safeArea.max - screen.min) / screen.Size();
    Object().SetRect(rect);
}
