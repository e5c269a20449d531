#include "devtools/CustomRewardPanel.h"

#include <algorithm>

#include "core/inventory/RewardSubtypes.h"
#include "devtools/CheatConsole.h"
#include "devtools/Typed.h"
#include "engine/data/Define.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/TextField.h"
#include "foundation/texts/Texts.h"

DEFINE_COMPONENT(CustomRewardPanel)

void CustomRewardPanel::OnStart() {
    OnFilterChanged("");
}

void CustomRewardPanel::OnFilterChanged(const std::string& filter) {
    const std::string wanted = ToLower(filter);
    const auto namesThat = [&](auto fits) {
        std::vector<std::string> names;
        for (const auto& [name, value] : NamesOf(RewardType{}).All()) {
            if (fits(ToLower(name))) names.push_back(name);
        }
        return names;
    };
    std::vector<std::string> names = namesThat([&](const std::string& name) { return name.starts_with(wanted); });
    if (names.empty()) names = namesThat([&](const std::string& name) { return name.find(wanted) != name.npos; });
    if (names.empty()) {
        names = namesThat([&](const std::string& name) {
            return std::ranges::all_of(wanted, [&](char letter) { return name.find(letter) != name.npos; });
        });
    }
    rewardTypeDropdown->SetOptions(std::move(names));
    RefreshSubtypeDropdown();
}

void CustomRewardPanel::RefreshSubtypeDropdown() {
    subtypes = RewardTypeExtensions::GetSubtypes(GetSelectedRewardType());
    std::vector<std::string> names;
    for (const auto& [name, value] : subtypes) names.push_back(name);
    rewardSubtypeDropdown->SetOptions(std::move(names));
    rewardSubtypeDropdown->Object().SetActive(!subtypes.empty());
}

void CustomRewardPanel::AddCustomReward() {
    const RewardType type = GetSelectedRewardType();
    if (type == RewardType::none) throw std::runtime_error("No reward selected");
    const int subtype = subtypes.empty() ? 0 : subtypes.at(rewardSubtypeDropdown->Value()).second;
    CheatConsole::AddReward(RewardHolder(type, Typed::Amount(rewardCountInput->GetText(), true), subtype));
}

RewardType CustomRewardPanel::GetSelectedRewardType() const {
    const std::vector<std::string>& options = rewardTypeDropdown->Options();
    if (options.empty()) return RewardType::none;
    return static_cast<RewardType>(*NamesOf(RewardType{}).Value(options.at(rewardTypeDropdown->Value())));
}
