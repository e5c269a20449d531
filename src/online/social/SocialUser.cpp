#include "online/social/SocialUser.h"

#include <algorithm>

#include "core/DataControl.h"
#include "engine/data/Types.h"
#include "foundation/lists/Lists.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"
#include "online/social/CloudDBControl.h"
#include "online/social/CloudDBSaveData.h"
#include "online/social/SocialsData.h"

bool SocialUser::IsDemoFriend() const {
    return userID == CloudDBControl::DEMO_USER_ID;
}

RewardHolder SocialUser::GetReturnReward() const {
    return DataControl::SocialsData().GetReturnReward(IsDemoFriend());
}

float SocialUser::GetVisitDuration() const {
    const SocialsData& data = DataControl::SocialsData();
    const bool isFirst = IsDemoFriend() && CloudDBControl::LocalData().consultantsSentToDemoUser == 0;
    return static_cast<float>(isFirst ? data.consultantTutorialDurationSeconds : data.VisitSeconds());
}

// The friend from the start has a name that is no code.
std::string SocialUser::Tag() const {
    return IsDemoFriend() || friendCode.empty() ? "" : "ID: " + friendCode;
}

std::string SocialUser::PlanetStr() const {
    if (maxPlanetReached > 0) return NumberedText("planet", maxPlanetReached);
    return Localization::FromKey("planet") + " ?";
}

std::string SocialUser::ToString() const {
    std::string text = fmt::format("ID: {}\nFriendCode: {}\nUsername: {}\nmaxPlanetReached: {}\n", userID, friendCode,
                                   username, maxPlanetReached);
    text += "selectedCustomizations:";
    for (const auto& [category, item] : selectedCustomizations) text += fmt::format("\n- {}: {}", category, item);
    return text + "\n";
}

const SocialUser* Friends::Find(std::string_view userID) const {
    return FindBy(all, &SocialUser::userID, userID);
}

SocialUser* Friends::Find(std::string_view userID) {
    return const_cast<SocialUser*>(std::as_const(*this).Find(userID));
}

void Friends::Put(SocialUser user) {
    SocialUser* known = Find(user.userID);
    if (known) {
        *known = std::move(user);
    } else {
        all.insert(user.IsDemoFriend() ? all.begin() : all.end(), std::move(user));
    }
}

void Friends::Remove(std::string_view userID) {
    std::erase_if(all, [&](const SocialUser& user) { return user.userID == userID; });
}

void TypeFor<Friends>::Read(const DataNode& from, void* value, Reader& reader) const {
    Friends& friends = *static_cast<Friends*>(value);
    friends.Clear();
    for (const auto& [id, member] : from.Children()) {
        SocialUser user;
        TypeOf<SocialUser>().Read(member, &user, reader);
        user.userID = id;
        friends.Put(std::move(user));
    }
}

DataNode TypeFor<Friends>::Write(const void* value) const {
    DataNode::Members members;
    for (const SocialUser& user : static_cast<const Friends*>(value)->All()) {
        members.emplace_back(user.userID, TypeOf<SocialUser>().Write(&user));
    }
    return members;
}

void TypeFor<Friends>::Copy(const void* from, void* to) const {
    *static_cast<Friends*>(to) = *static_cast<const Friends*>(from);
}
