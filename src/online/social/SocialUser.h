#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "core/inventory/RewardHolder.h"
#include "engine/data/Fields.h"
#include "engine/data/Types.h"

// What a consultant wears: the id of an item for each category, "hat" and so on.
using ConsultantLook = std::map<std::string, std::string>;

// Somebody else who digs, as the cloud knows him: a friend, or who wants to become one. One friend is there from the
// start, and needs no cloud.
struct SocialUser {
    std::string userID, friendCode, username;
    int maxPlanetReached = 0;  // from 1; 0 if nobody knows
    int consultantsSent = 0;   // by the player, to him
    ConsultantLook selectedCustomizations;
    FIELDS(userID, friendCode, username, maxPlanetReached, consultantsSent, selectedCustomizations)

    bool IsDemoFriend() const;
    // What the player's consultant would bring back from him, and after how many seconds.
    RewardHolder GetReturnReward() const;
    float GetVisitDuration() const;

    // As players read it.
    const std::string& DisplayName() const { return username.empty() ? friendCode : username; }
    std::string Tag() const;  // "ID: K7Q4MX2P"
    std::string PlanetStr() const;
    // For developers.
    std::string ToString() const;
};

// The player's friends, in the order in which they came.
class Friends {
public:
    const std::vector<SocialUser>& All() const { return all; }
    std::size_t Count() const { return all.size(); }
    // None, if he has no such friend.
    const SocialUser* Find(std::string_view userID) const;
    SocialUser* Find(std::string_view userID);
    // In the place of what was known of him, or at the end.
    void Put(SocialUser user);
    void Remove(std::string_view userID);
    void Clear() { all.clear(); }

private:
    std::vector<SocialUser> all;
};

// In the save they stand by their ids.
template <>
struct TypeFor<Friends> : Type {
    void Read(const DataNode& from, void* value, Reader& reader) const override;
    DataNode Write(const void* value) const override;
    void Copy(const void* from, void* to) const override;
};
