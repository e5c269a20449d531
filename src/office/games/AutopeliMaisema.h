#pragma once

#include <optional>

#include "engine/numbers/Geometry.h"
#include "engine/objects/Component.h"

// A strip of what lies far behind the car game's road, such as clouds, islands or waves. It goes on for ever, and the
// farther away it is, the less it moves as the car drives by.
class AutopeliMaisema : public Component {
public:
    void Seuraa(Vector2 kamera);

private:
    Vector2 kaukaisuus{1, 1};  // 0 stands still beside the road, 1 goes along with the camera
    float toisto = 0;          // the width after which its pictures come again; without one it has an end
    float tuuli = 0;           // units a second that it drifts by itself
    FIELDS(kaukaisuus, toisto, tuuli)

    std::optional<Vector2> alku;  // its place while the camera is at (0, 0)
    COMPONENT(AutopeliMaisema, Component)
};
