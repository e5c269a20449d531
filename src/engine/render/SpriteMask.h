#pragma once

#include "engine/data/Asset.h"
#include "engine/objects/Component.h"
#include "engine/render/Sprite.h"

class Painter;

// A shape that others are cut to, such as cracks to the outline of their ore. Itself it isn't seen, and while it is
// hidden neither are they.
class SpriteMask : public Component {
public:
    Asset<Sprite> sprite;

    // What is drawn from here to EndMask is cut.
    void Begin(Painter& painter) const;

private:
    FIELDS(sprite)
    COMPONENT(SpriteMask, Component)
};
