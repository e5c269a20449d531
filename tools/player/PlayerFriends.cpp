#include <fmt/format.h>

#include <algorithm>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "mine/Kaivos.h"
#include "online/cloud/Cloud.h"
#include "online/social/CloudDBControl.h"
#include "online/social/CloudDBSaveData.h"
#include "online/social/SocialsData.h"
#include "tests/online/social/OtherPlayer.h"
#include "tools/player/Player.h"
#include "ui/rewards/CoinSplash.h"

// He has a friend on either side who plays the game, too: they send each other their consultants, day by day.
void Player::MeetFriends() {
    CloudDBControl& friends = *CloudDBControl::Instance();
    if (!DataControl::Kaivos().IsConsultantUnlocked() || !friends.IsInitialized()) return;
    if (!CloudDBControl::Enabled()) {
        Note("feature", "friends");
        CloudDBControl::SetEnabled(true);
        Spend(5);
    }
    if (lastGreeting != visits) {
        lastGreeting = visits;
        for (const int house : {2 * habits.luck, 2 * habits.luck + 1}) ComeFromNextDoor(house);
    }
    if (!friends.RequestsReceived().empty()) {
        const SocialUser asking = friends.RequestsReceived().front();
        Note("friend", asking.username);
        Await(CloudDBControl::AcceptRequest(asking.userID));
    }
    for (const ConsultantData& guest : friends.ActiveConsultants())
        Note("guest", fmt::format("day {}: {}", day + 1, guest.user.username));
    SendConsultant();
}

void Player::ComeFromNextDoor(int number) try {
    const auto way = [](const auto& subject, const auto& json) { return Cloud::OfGame()->Ask(subject, json); };
    const OtherPlayer neighbour(way, number % 2 ? "Next Door" : "Other Side", fmt::format("NEXT{:04}", number % 10000));
    neighbour.Wear("hat", "cone");
    neighbour.Greet(CloudDB::UserID());
} catch (const std::exception&) {
    // The cloud refuses, so he comes another time.
}

// Fetches what he has brought, and sends him to whoever gives most.
void Player::SendConsultant() {
    CloudDBSaveData& local = CloudDBControl::LocalData();
    if (const auto reward = std::exchange(local.unclaimedReturnReward, {})) {
        Note("consultant", fmt::format("day {}, visit {}: {}", day + 1, visits, reward->FullFormat()));
        CoinSplash::Aloita(*reward, {0.5f, 0.5f});
        Spend(2);
    }
    if (!CloudDBControl::Instance()->IsConsultantAvailable() || local.friends.Count() == 0) return;
    const std::vector<SocialUser>& all = local.friends.All();
    // By his id: on the way through the windows others may be added.
    const std::string host =
        std::ranges::max_element(all, {}, [](const SocialUser& user) { return !user.IsDemoFriend(); })->userID;
    Spend(3);
    Await(CloudDBControl::SendConsultant(host));
}

// With bux that lie about.
void Player::DressConsultant() {
    if (!DataControl::Kaivos().IsConsultantUnlocked()) return;
    Inventory& inventory = DataControl::Inventory();
    for (const auto& category : DataControl::SocialsData().consultantCustomizationCategories) {
        for (const ConsultantCustomizationData& item : category.items) {
            if (!item.price || item.price > inventory.Decotokens(item.rarity)) continue;
            if (Inventory::IsConsultantItemInInventory(item.ID)) continue;
            Note("look", item.nimi.Value());
            inventory.ConsumeDecotokens(item.price, item.rarity);
            Inventory::AddConsultantItem(item.ID);
            inventory.SelectConsultantItem(category.ID, item.ID);
            return Spend(12);  // he tries on some others first
        }
    }
}

void Player::Await(const Task<CloudResult<>>& task) {
    for (int seconds = 0; !task.IsDone() && seconds < 10; ++seconds) Spend(1);
}
