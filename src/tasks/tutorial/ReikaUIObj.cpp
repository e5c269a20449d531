#include "tasks/tutorial/ReikaUIObj.h"

#include "animation/FadeUIAnimaatio.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"

DEFINE_COMPONENT(ReikaUIObj)

void ReikaUIObj::Aseta(Vector2 reikaKoko, float opacity) {
    constexpr float unit = 2400;  // on the canvas
    Object().Get<Image>()->material = std::make_shared<Material>(Material{.hole = reikaKoko * unit});
    Object().Get<FadeUIAnimaatio>()->Fade(0, opacity, 0.5f);
}
