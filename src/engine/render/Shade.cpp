#include "engine/render/Shade.h"

#include "engine/data/Define.h"
#include "engine/render/Painter.h"

DEFINE_COMPONENT(Shade)

void Shade::Draw(Painter& painter, const Camera&) {
    const auto left = [this](Color light) -> Color {
        return {1 - strength * (1 - light.r), 1 - strength * (1 - light.g), 1 - strength * (1 - light.b)};
    };
    near = lamps;
    for (Lamp& lamp : near) lamp.color = left(lamp.color);
    painter.SetShade(left(color), near);
}
