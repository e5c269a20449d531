#include "tasks/tutorial/ReikaUIObj.h"

#include "animation/FadeUIAnimaatio.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"

DEFINE_COMPONENT(ReikaUIObj)

namespace {

constexpr float SECONDS_DIM = 8;

}  // namespace

void ReikaUIObj::Aseta(Vector2 reikaKoko, Vector2 marked, float opacity) {
    constexpr float unit = 2400, margin = 24;  // on the canvas
    opening = reikaKoko * unit;
    if (opening != Vector2())
        opening = {std::max(opening.x, marked.x + margin), std::max(opening.y, marked.y + margin)};
    Object().Get<Image>()->material = std::make_shared<Material>(Material{.hole = opening});
    dimming = opacity;
    Object().Get<FadeUIAnimaatio>()->Fade(0, dimming, 0.5f);
    CallLater(&ReikaUIObj::Lift, SECONDS_DIM);
}

void ReikaUIObj::Lift() {
    Object().Get<FadeUIAnimaatio>()->Fade(dimming, 0, 1);
}

void ReikaUIObj::SwallowTaps() {
    CancelCall(&ReikaUIObj::Lift);
    const Vector2 end = Object().CopyRect().size / 2, edge = opening / 2;
    for (const Box& side : {Box{-end.x, -end.y, -edge.x, end.y}, Box{edge.x, -end.y, end.x, end.y},
                            Box{-edge.x, -end.y, edge.x, -edge.y}, Box{-edge.x, edge.y, edge.x, end.y}}) {
        GameObject& film = GameObject::Make("Film", &Object());
        film.SetRect({.position = side.Center(), .size = side.Size()});
        film.Add<Image>()->SetOpacity(0);
    }
}
