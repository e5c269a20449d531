#pragma once

#include <vector>

#include "ui/BadgeUI.h"

// The main screen's badges, which would all call at once. Only a few may: first those that lead to something free to
// fetch, and none to what the player has just looked at.
class BadgeCalls : public InitPCComponent {
public:
    void Init() override;
    void Add(BadgeUI& badge) { badges.push_back(&badge); }

private:
    void Refresh();

    std::vector<BadgeReason> order;  // what counts most comes first
    int atOnce = 0;
    float quietSeconds = 0;  // after the player has looked
    FIELDS(order, atOnce, quietSeconds)

    std::vector<Ref<BadgeUI>> badges;
    COMPONENT(BadgeCalls, InitPCComponent)
};
