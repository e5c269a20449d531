#pragma once

#include <string>

#include "engine/numbers/Geometry.h"

// One picture as it lies in the atlas. Sizes are in the units it is drawn in: world units for the world's pictures,
// canvas units for the UI's.
struct Sprite {
    std::string name;           // its path below assets/art without the ending: "ui/row"
    int page = 0;               // holds its pixels; see Atlas::ReadPage
    Vector2 size;               // of the whole picture, before its empty edges were cut off
    Box drawn{{0, 0}, {1, 1}};  // the share of the whole picture that is left after the cut, y up
    Vector2 pivot{0.5f, 0.5f};  // the point that lies on the object's position, as a share of the picture, y up
    struct Border {
        float left = 0, bottom = 0, right = 0, top = 0;
    } border;  // the edges that keep their size when the picture is stretched as a panel

    // The whole picture around its pivot.
    Box Bounds() const { return {-pivot * size, (Vector2{1, 1} - pivot) * size}; }

    // For fields that data files set: the picture of that name, and what is seen in place of a missing one.
    static const Sprite* Find(const std::string& name);
    static const Sprite& Placeholder();
};
