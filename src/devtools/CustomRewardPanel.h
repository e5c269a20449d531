#pragma once

#include <string>
#include <utility>
#include <vector>

#include "core/inventory/RewardType.h"
#include "engine/objects/Component.h"

class Dropdown;
class TextField;

// Gives a developer anything that the game can give: what kind of thing, which one of it, and how much.
class CustomRewardPanel : public Component {
public:
    void OnStart() override;

private:
    using Subtypes = std::vector<std::pair<std::string, int>>;

    // The names that begin with it; or else that contain it; or else all of its letters.
    void OnFilterChanged(const std::string& filter);
    void RefreshSubtypeDropdown();
    void AddCustomReward();
    RewardType GetSelectedRewardType() const;

    Ref<Dropdown> rewardTypeDropdown, rewardSubtypeDropdown;
    Ref<TextField> rewardCountInput;
    FIELDS(rewardTypeDropdown, rewardSubtypeDropdown, rewardCountInput)

    Subtypes subtypes;  // of the kind that is chosen
    METHODS(OnFilterChanged, RefreshSubtypeDropdown, AddCustomReward)
    COMPONENT(CustomRewardPanel, Component)
};
