#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "core/Rarity.h"
#include "core/inventory/RewardHolder.h"
#include "engine/data/Asset.h"
#include "engine/render/Sprite.h"
#include "foundation/texts/LocalizedString.h"
#include "online/social/SocialUser.h"

// Something that a consultant can wear.
struct ConsultantCustomizationData {
    std::string ID;  // by which saves and the cloud know it; no other item of any category has it
    LocalizedString nimi;
    Asset<Sprite> image;  // the layer of him that shows it
    int price = 0;        // in bux of its rarity; free without one
    Rarity rarity = Rarity::common;
    float damageMultiplierBonus = 0;  // for the friend whom he visits: 0.05 is 5 %
    FIELDS(ID, nimi, image, price, rarity, damageMultiplierBonus)
};

// One layer of a consultant. The first item is what he wears by default.
struct ConsultantCustomizationCategory {
    std::string ID;  // "eyes", "shirt", "hat" or "skin_color"
    LocalizedString name;
    Asset<Sprite> categoryImage;
    Box closeUp{{0, 0}, {1, 1}};  // where on him it is, as shares of his picture
    std::vector<ConsultantCustomizationData> items;
    FIELDS(ID, name, categoryImage, closeUp, items)

    // None if there is no such item.
    const ConsultantCustomizationData* GetCustomization(std::string_view itemID) const;
};

// The friend whom everybody has.
struct DemoFriendData {
    std::string username = "Aunt Agatha";
    int maxPlanetReached = 32;
    std::string eyes, shirt, hat, skinColor;
    FIELDS(username, maxPlanetReached, eyes, shirt, hat, skinColor)

    // For developers: her consultant comes for ten seconds, as that of any friend does.
    static void Spawn();
};

// How friends and their consultants work: how many, for how long, what they bring, and what they can wear.
struct SocialsData {
    int maxFriends = 25;  // with the one from the start
    int maxReceivedFriendRequests = 25;
    RewardHolder firstFriendAddedReward;
    ::DemoFriendData DemoFriendData;

    int consultantDurationHours = 12;
    int consultantTutorialDurationSeconds = 600;  // of the first journey of all, to the first friend
    // What the player's consultant brings back from that friend, and from others.
    RewardHolder demoConsultantReturnedReward, consultantReturnedReward;
    float demoConsultantDailyVisitChance = 0;

    std::vector<ConsultantCustomizationCategory> consultantCustomizationCategories;

    FIELDS(maxFriends, maxReceivedFriendRequests, firstFriendAddedReward, DemoFriendData, consultantDurationHours,
           consultantTutorialDurationSeconds, demoConsultantReturnedReward, consultantReturnedReward,
           demoConsultantDailyVisitChance, consultantCustomizationCategories)

    // How long a consultant stays with somebody.
    double VisitSeconds() const { return consultantDurationHours * 3600.0; }
    // With what the player's cards add to it.
    RewardHolder GetReturnReward(bool isDemoFriend) const;

    // None if there is no such category, or item.
    const ConsultantCustomizationCategory* GetConsultantCustomizationCategory(std::string_view categoryID) const;
    const ConsultantCustomizationData* GetConsultantCustomization(std::string_view categoryID,
                                                                  std::string_view itemID) const;
    // What shows that item; or the category's first one, where there is no such item.
    Asset<Sprite> GetPicture(std::string_view categoryID, std::string_view itemID) const;
    // What a consultant who looks like that adds to the damage of his host's miners.
    float GetDamageBonus(const ConsultantLook& look) const;
};
