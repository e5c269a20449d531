#pragma once

#include <vector>

#include "foundation/texts/LocalizedString.h"
#include "world/people/Character.h"

// Somebody who has business with the mine. He walks up from the street's right end to one of the two places before the
// ore, and when all is said, he goes on to the left.
class MineVisitor : public Character {
public:
    // From then on his place is free.
    bool IsLeaving() const { return isLeaving; }

protected:
    // Developers don't like to wait for him.
    void WalkUp(int place, bool isHurried);
    virtual void OnArrived() = 0;
    // With any of these words, which he says where he stands: before the ore nobody talks.
    void Leave(const std::vector<LocalizedString>& words);

    void OnMovementEnded() override;

private:
    void WalkAway();

    float kavelynopeus = 2;
    FIELDS(kavelynopeus)

    bool isLeaving = false;
    COMPONENT(MineVisitor, Character)
};
