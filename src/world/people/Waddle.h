#pragma once

#include "engine/objects/Component.h"

class LiikeAnimaatio;

// Lets somebody walk who has no pictures of it: at each step he rocks to one side, and hops a little.
class Waddle : public Component {
public:
    void OnCreate() override;

private:
    void Step();

    Ref<LiikeAnimaatio> movement;
    float stepLength = 0.34f;
    float angle = 4;  // in degrees
    float hop = 0.07f;
    FIELDS(movement, stepLength, angle, hop)
    COMPONENT(Waddle, Component)
};
