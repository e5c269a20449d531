#pragma once

#include <vector>

#include "engine/numbers/Geometry.h"
#include "engine/objects/Component.h"
#include "engine/routines/Routine.h"

class PongControl;

// A paddle of the paddle game. Now and then a part of the player's one lights up: who hits the puck with that part has
// a wider paddle for a while.
class PongMaila : public Component {
public:
    void Setup(PongControl& control);
    virtual void CheckMovement() = 0;

    const Box& Bounds() const { return bounds; }
    // After a random time a part of it lights up.
    void DrawPowerup();
    // `hitKohta` is -1 at its left edge and 1 at its right one.
    void CheckPowerupHit(float hitKohta);

protected:
    void SetX(float x);
    PongControl& Control() const;

private:
    void Skaalaa(float uusiKokoX);
    void PaivitaBounds();
    bool HasPowerup() const;
    void ShowPowerup(bool shown);
    Routine<> DrawLater();
    Routine<> Widen();
    Routine<> ScaleTo(float kokoX);

    std::vector<Ref<GameObject>> powerupPalkit;  // the left and the right end of that part; none without power-ups
    FIELDS(powerupPalkit)

    Ref<PongControl> pongControl;
    Box bounds;
    float alkuKoko = 1;
    COMPONENT(PongMaila, Component)
};

// Moved by the arrow keys.
class PongPelaaja : public PongMaila {
public:
    void CheckMovement() override;

private:
    COMPONENT(PongPelaaja, PongMaila)
};

// Always stands where the puck is.
class PongAI : public PongMaila {
public:
    void CheckMovement() override;

private:
    COMPONENT(PongAI, PongMaila)
};
