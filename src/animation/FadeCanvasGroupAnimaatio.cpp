#include "animation/FadeCanvasGroupAnimaatio.h"

#include "engine/data/Define.h"
#include "engine/ui/CanvasGroup.h"

DEFINE_COMPONENT(FadeCanvasGroupAnimaatio)

void FadeCanvasGroupAnimaatio::Init() {
    cGroup = Get<CanvasGroup>();
    FadeAnimaatio::Init();
}

void FadeCanvasGroupAnimaatio::Aseta(float opacity) {
    if (IsInited()) cGroup->opacity = opacity;
}
