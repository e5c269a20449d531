#include "engine/render/SpriteMask.h"

#include "engine/data/Define.h"
#include "engine/render/Painter.h"

DEFINE_COMPONENT(SpriteMask)

void SpriteMask::Begin(Painter& painter) const {
    painter.BeginMask();
    if (sprite && Shown() && Enabled()) painter.Draw(*sprite, Object().ToWorld());
    painter.BeginMasked();
}
