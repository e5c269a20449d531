#pragma once

#include "engine/numbers/Geometry.h"
#include "engine/objects/Component.h"

class PongControl;
class PongMaila;

// The puck of the paddle game. Where a paddle hits it says how far it flies sideways.
class PongKiekko : public Component {
public:
    void Setup(PongControl& control);
    void UpdatePos(float seconds, PongMaila& pelaaja, PongMaila& ai);
    // Goes there, unless a wall or a paddle is in the way, or the point is over with that.
    void SetPos(Vector2 pos, PongMaila& pelaaja, PongMaila& ai);
    void ResetKiekko(PongMaila& pelaaja, PongMaila& ai);

    bool MovementLocked() const { return movementLocked; }
    float VelX() const { return velX; }

private:
    void OnTormaysMaila(PongMaila& maila, Vector2 pos);
    void OnTormaysSivu() { suunta.x = -suunta.x; }
    void OnOutOfBounds(Vector2 pos);

    float velY = 20, velX = 0;  // units a second
    Vector2 suunta{1, 1};       // the signs of both
    Vector2 startPos;
    FIELDS(velY, velX, suunta, startPos)

    Ref<PongControl> pongControl;
    bool movementLocked = false;  // the point is over
    COMPONENT(PongKiekko, Component)
};
