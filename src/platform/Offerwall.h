#pragma once

#include "engine/objects/Event.h"
#include "engine/objects/PerRun.h"

// A wall on which others pay the player for looking at what they have to offer. The service keeps what he has earned
// there until the game takes it.
class Offerwall {
public:
    virtual ~Offerwall() = default;

    // Fetches what hangs on the wall.
    virtual void Request() = 0;
    virtual bool IsReady() const = 0;
    virtual void Show() = 0;
    Event<> onReady, onDismissed;

    virtual void AskForBalance() = 0;
    Event<int> onBalance;
    // The game has given the player so much: the wall has it no longer.
    virtual void Spend(int amount) = 0;
    Event<bool> onSpent;  // whether it was there to be spent
    // He has earned so much more there; says what that makes in all. On the wall of a phone, only developers do so.
    virtual int Award(int amount) = 0;

    // The one of the scene that is played; it announces itself.
    static inline PerRun<Ref<Offerwall>> current;
};
