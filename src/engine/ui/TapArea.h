#pragma once

#include "engine/objects/Component.h"

// Lets fingers find an object of the world: where its sprite is, or in a box of its own. Of several at one point the
// one of the highest order is found, then the one that is drawn later. What lies on canvases comes first.
class TapArea : public Component {
public:
    int order = 0;
    Box box{};  // around the object, in its own units; none for its sprite

    // The topmost one at a point of the screen.
    static Ref<TapArea> Topmost(Vector2 pixels);

private:
    bool IsOver(const TapArea& other) const;
    bool Contains(Vector2 worldPoint) const;

    FIELDS(order, box)
    COMPONENT(TapArea, Component)
};
