#pragma once

#include "online/social/ConsultantData.h"
#include "world/people/Character.h"

// The player's own consultant, who walks away to a friend.
class PlayerConsultant : public Character {
public:
    void Init() override;
    void WalkAway(const SocialUser& friendToVisit);

protected:
    void OnMovementEnded() override { Remove(); }

private:
    void RefreshLook();
    void Leave(ConsultantStatus status);

    COMPONENT(PlayerConsultant, Character)
};
