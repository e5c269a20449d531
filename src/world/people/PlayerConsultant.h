#pragma once

#include "world/people/Character.h"

struct SocialUser;

// The player's own consultant, who walks away to a friend.
class PlayerConsultant : public Character {
public:
    void Init() override;
    void WalkAway(const SocialUser& friendToVisit);

protected:
    void OnMovementEnded() override { Remove(); }

private:
    void RefreshLook();

    COMPONENT(PlayerConsultant, Character)
};
