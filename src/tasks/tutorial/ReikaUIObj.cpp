#include "tasks/tutorial/ReikaUIObj.h"

#include "animation/FadeUIAnimaatio.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"

DEFINE_COMPONENT(ReikaUIObj)

void ReikaUIObj::Aseta(Vector2 reikaKoko, float opacity) {
    constexpr float unit = 2400;  // on the canvas
    opening = reikaKoko * unit;
    Object().Get<Image>()->material = std::make_shared<Material>(Material{.hole = opening});
    Object().Get<FadeUIAnimaatio>()->Fade(0, opacity, 0.5f);
}

void ReikaUIObj::SwallowTaps() {
    const Vector2 end = Object().CopyRect().size / 2, edge = opening / 2;
    for (const Box& side : {Box{-end.x, -end.y, -edge.x, end.y}, Box{edge.x, -end.y, end.x, end.y},
                            Box{-edge.x, -end.y, edge.x, -edge.y}, Box{-edge.x, edge.y, edge.x, end.y}}) {
        GameObject& film = GameObject::Make("Film", &Object());
        film.SetRect({.position = side.Center(), .size = side.Size()});
        film.Add<Image>()->SetOpacity(0);
    }
}
