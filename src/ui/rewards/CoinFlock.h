#pragma once

#include "engine/objects/Component.h"
#include "engine/routines/Routine.h"

class LiikeRectAnimaatio;

// Coins that are picked up together leave for their counter one after the other, like beads on a string.
class CoinFlock : public Component {
public:
    // How long the next one waits: hardly at all, however many there are.
    float NextDelay();
    // Until then it stays where its flight begins.
    void Send(LiikeRectAnimaatio& flight, float delay);

private:
    Routine<> SendLater(Ref<LiikeRectAnimaatio> flight, float delay);

    double lastLeaves = 0;
    COMPONENT(CoinFlock, Component)
};
