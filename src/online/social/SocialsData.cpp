#include "online/social/SocialsData.h"

#include "economy/UpgradeControl.h"
#include "foundation/lists/Lists.h"
#include "foundation/names/Ids.h"
#include "online/social/CloudDBControl.h"

template Asset<SocialsData> LoadAsset(const std::string& name);

void DemoFriendData::Spawn() {
    constexpr double seconds = 10;
    SocialUser friendOfNobody = CloudDBControl::DemoUser();
    friendOfNobody.userID = NewGuid();
    CloudDBControl::Instance()->CreateConsultant(friendOfNobody, seconds);
}

const ConsultantCustomizationData* ConsultantCustomizationCategory::GetCustomization(std::string_view itemID) const {
    return FindBy(items, &ConsultantCustomizationData::ID, itemID);
}

RewardHolder SocialsData::GetReturnReward(bool isDemoFriend) const {
    RewardHolder reward = isDemoFriend ? demoConsultantReturnedReward : consultantReturnedReward;
    if (reward.tyyppi == RewardType::coins || reward.tyyppi == RewardType::nMinutesOfProfit) {
        reward.maara *= UpgradeControl::Instance()->consultantRewardMultiplier;
    }
    return reward;
}

const ConsultantCustomizationCategory* SocialsData::GetConsultantCustomizationCategory(
    std::string_view categoryID) const {
    return FindBy(consultantCustomizationCategories, &ConsultantCustomizationCategory::ID, categoryID);
}

const ConsultantCustomizationData* SocialsData::GetConsultantCustomization(std::string_view categoryID,
                                                                           std::string_view itemID) const {
    const ConsultantCustomizationCategory* category = GetConsultantCustomizationCategory(categoryID);
    return category ? category->GetCustomization(itemID) : nullptr;
}

Asset<Sprite> SocialsData::GetPicture(std::string_view categoryID, std::string_view itemID) const {
    const ConsultantCustomizationCategory* category = GetConsultantCustomizationCategory(categoryID);
    if (!category || category->items.empty()) return {};
    const ConsultantCustomizationData* item = category->GetCustomization(itemID);
    return item && item->image ? item->image : category->items.front().image;
}

float SocialsData::GetDamageBonus(const ConsultantLook& look) const {
    float bonus = 0;
    for (const auto& [categoryID, itemID] : look) {
        if (const auto* item = GetConsultantCustomization(categoryID, itemID)) bonus += item->damageMultiplierBonus;
    }
    return bonus;
}
