#pragma once

#include "engine/numbers/Geometry.h"

// How a UI object lies in the rect of the one around it. The anchors are shares of that rect: where they are one point,
// the object keeps its size; where they are apart, it grows with them.
struct RectTransform {
    Vector2 anchorMin{0.5f, 0.5f}, anchorMax{0.5f, 0.5f};
    Vector2 pivot{0.5f, 0.5f};  // the point of the rect that lies on its position, and that it turns and grows around
    Vector2 position;           // from the anchors to the pivot
    Vector2 size{100, 100};     // beyond what the anchors span

    constexpr bool operator==(const RectTransform&) const = default;
};
