#pragma once

#include "engine/numbers/Geometry.h"

namespace Vector2Laajennukset {

// The size of a button while it is pressed.
constexpr Vector2 Vector95{0.95f, 0.95f};

}  // namespace Vector2Laajennukset
