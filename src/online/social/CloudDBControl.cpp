#include "online/social/CloudDBControl.h"

#include <algorithm>

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/PeliControl.h"
#include "core/SaveS.h"
#include "core/SharedSaveData.h"
#include "core/TimeDateHandler.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "foundation/FormatExtensions.h"
#include "foundation/Localization.h"
#include "foundation/Texts.h"
#include "foundation/TimerControl.h"
#include "online/social/CloudDBSaveData.h"
#include "online/social/SocialsData.h"
#include "platform/Device.h"
#include "ui/CoinSplash.h"
#include "ui/ModalWindow.h"
#include "world/Spawner.h"

DEFINE_COMPONENT(CloudDBControl)

namespace {

CloudResult<> Refuse(CloudError error) {
    return {false, error};
}

// With words of its own.
CloudResult<> Refuse(CloudError error, std::string message) {
    CloudResult<> result(false, error);
    result.ErrorMessage = std::move(message);
    return result;
}

bool HasUser(const std::vector<SocialUser>& users, const std::string& userID) {
    return std::ranges::count(users, userID, &SocialUser::userID) > 0;
}

bool HasCode(const std::vector<SocialUser>& users, const std::string& friendCode) {
    return std::ranges::count(users, friendCode, &SocialUser::friendCode) > 0;
}

void RemoveUser(std::vector<SocialUser>& users, const std::string& userID) {
    std::erase_if(users, [&](const SocialUser& user) { return user.userID == userID; });
}

std::string Fill(const char* key, const std::string& filling) {
    return ReplaceWith(Localization::FromKey(key), filling);
}

}  // namespace

SocialUser CloudDBControl::DemoUser() {
    const DemoFriendData& data = DataControl::SocialsData().DemoFriendData;
    return {.userID = DEMO_USER_ID,
            .friendCode = ToLower(data.username),
            .username = data.username,
            .maxPlanetReached = data.maxPlanetReached,
            .selectedCustomizations = {
                {"eyes", data.eyes}, {"hat", data.hat}, {"shirt", data.shirt}, {"skin_color", data.skinColor}}};
}

CloudDBSaveData& CloudDBControl::LocalData() {
    return *SaveS::GetFile<CloudDBSaveData>("CloudDBData", SaveFolder::Default);
}

CloudDBControlEvents& CloudDBControl::Events() {
    static PerRun<CloudDBControlEvents> events;
    return *events;
}

ConsultantLook CloudDBControl::DefaultConsultantItems() {
    ConsultantLook look;
    for (const ConsultantCustomizationCategory& category : DataControl::SocialsData().consultantCustomizationCategories) {
        look[category.ID] = category.items.empty() ? "" : category.items.front().ID;
    }
    return look;
}

// -- the game's life --

Task<CloudResult<>> CloudDBControl::InitAsync(bool syncLocalData) {
    Ref<CloudDBControl> control = Instance();
    control->RestoreConsultants();
    control->InitScene();
    if (!control->isInitialized) {
        if (!control->signingIn) control->signingIn = InitOnce(syncLocalData);
        const Task<CloudResult<>> attempt = *control->signingIn;
        const CloudResult<> result = co_await attempt;
        if (!control) co_return result;
        control->signingIn.reset();
        if (!result.Success) co_return result;
        control->isInitialized = true;
    }
    if (!PeliControl::IsEvent) (void)CloudDB::SetMaxPlanetReached(Inventory::StatsMainGame().MaxPlanetReached());
    co_return CloudResult<>(true, CloudError::None);
}

Task<CloudResult<>> CloudDBControl::InitOnce(bool syncLocalData) {
    Task<CloudResult<>> signIn = SignIn();
    const CloudResult<> result = co_await signIn;
    if (!result.Success) co_return result;
    if (syncLocalData) {
        Task<CloudResult<>> sync = SyncLocalData();
        co_await sync;
    }
    if (Ref<CloudDBControl> control = Instance()) control->ListenForConsultants();
    co_return result;
}

Task<CloudResult<>> CloudDBControl::SignIn() {
    if (!Device::IsOnline()) co_return Refuse(CloudError::NetworkNotReachable);
    Task<CloudResult<>> creation = CloudDB::CreateUserIfDoesntExist();
    if (!(co_await creation).Success) co_return Refuse(CloudError::CreateAuthenticatedUserFailed);
    Task<CloudResult<>> signIn = CloudDB::SignIn();
    if (!(co_await signIn).Success) co_return Refuse(CloudError::SignInFailed);
    Log::Info("Signed in as {}", CloudDB::UserID());
    co_return CloudResult<>(true, CloudError::None);
}

Task<CloudResult<>> CloudDBControl::SyncLocalData() {
    Task<CloudResult<SocialUser>> asking = GetUser(CloudDB::UserID());
    const CloudResult<SocialUser> known = co_await asking;
    if (!known.Success) co_return Refuse(known.Error);
    LocalData().username = known.Data.username;
    Events().OnUsernameChanged();
    DataControl::Inventory().SelectConsultantItems(known.Data.selectedCustomizations);
    if (Ref<CloudDBControl> control = Instance()) control->FetchFriends();
    co_return CloudResult<>(true, CloudError::None);
}

void CloudDBControl::InitScene() {
    for (const ConsultantData& consultant : activeConsultants) TimerControl::Instance()->AddTimer(consultant.timer);
    if (consultantAwayTimer) TimerControl::Instance()->AddTimer(consultantAwayTimer);
    if (PeliControl::IsEvent) return;
    TimeDateHandler::Instance()->OnDailyTimer.Add(this, &CloudDBControl::CreateRandomDailyDemoConsultant);
    for (const ConsultantData& consultant : activeConsultants) Spawner::SpawnConsultant(consultant);
    ApplyDamageBonus();
}

bool CloudDBControl::Enabled() {
    return DataControl::SharedSave()->isCloudDBEnabled;
}

void CloudDBControl::SetEnabled(bool enabled) {
    DataControl::SharedSave()->isCloudDBEnabled = enabled;
    if (Ref<CloudDBControl> control = Instance(); control && control->isInitialized) control->ListenForConsultants();
}

void CloudDBControl::ResetState() {
    Log::Info("The friends of this save are forgotten");
    CloudDB::ResetEvents();
    if (Ref<CloudDBControl> control = Instance()) World::DestroyNow(&control->Object());
}

// -- the player --

Task<CloudResult<>> CloudDBControl::SetUsername(std::string name) {
    Task<CloudResult<>> naming = CloudDB::SetUsername(name);
    const CloudResult<> result = co_await naming;
    if (result.Success) {
        LocalData().username = name;
        Events().OnUsernameChanged();
    }
    co_return result;
}

void CloudDBControl::UpdateConsultantData(const ConsultantLook& look) {
    (void)CloudDB::UpdateConsultantData(look);
}

// -- friends --

Task<CloudResult<SocialUser>> CloudDBControl::GetUser(std::string userID) {
    Task<CloudResult<SocialUser>> asking = CloudDB::GetUser(userID);
    CloudResult<SocialUser> result = co_await asking;
    if (SocialUser* known = LocalData().friends.Find(userID); result.Success && known) {
        result.Data.consultantsSent = known->consultantsSent;
        *known = result.Data;
    }
    co_return result;
}

void CloudDBControl::FetchFriends() {
    if (friendsInitialized || !Enabled() || !CloudDB::Initialized()) return;
    friendsInitialized = true;
    CloudDBSaveData& local = LocalData();
    SocialUser demo = DemoUser();
    demo.consultantsSent = local.consultantsSentToDemoUser;
    local.friends.Clear();
    local.friends.Put(std::move(demo));
    requestsReceived.clear();
    CloudDB::OnFriendAdded->Add(this, &CloudDBControl::HandleFriendAdded);
    CloudDB::OnFriendRequestReceived->Add(this, &CloudDBControl::HandleFriendRequestReceived);
    CloudDB::ListenForFriendAdded();
    CloudDB::ListenForFriendRequests();
}

Routine<> CloudDBControl::HandleFriendAdded(CloudDB::FriendData data) {
    Task<CloudResult<SocialUser>> asking = GetUser(data.userID);
    CloudResult<SocialUser> known = co_await asking;
    if (!known.Success) co_return;
    known.Data.consultantsSent = data.consultantsSent;
    LocalData().friends.Put(known.Data);
    RemoveUser(requestsSent, data.userID);
    Events().OnFriendAdded(known.Data);
    if (LocalData().friendAddedRewardClaimed >= 1) co_return;
    LocalData().friendAddedRewardClaimed = 1;
    const RewardHolder reward = DataControl::SocialsData().firstFriendAddedReward;
    ModalWindow::Show(Fill("friend added reward text", Format(reward.maara)), known.Data.username, {}, {},
                      {this, [reward] { CoinSplash::Aloita(reward, {0.5f, 0.5f}); }});
}

Routine<> CloudDBControl::HandleFriendRequestReceived(std::string userID) {
    const int most = DataControl::SocialsData().maxReceivedFriendRequests;
    if (static_cast<int>(requestsReceived.size()) >= most) {
        Log::Warning("Rejected friend request due to max friend requests reached");
        (void)CloudDB::RejectFriendRequest(userID);
        co_return;
    }
    const auto isKnown = [&] { return HasUser(requestsReceived, userID) || LocalData().friends.Find(userID); };
    if (isKnown()) co_return;
    Task<CloudResult<SocialUser>> asking = GetUser(userID);
    const CloudResult<SocialUser> sender = co_await asking;
    if (!sender.Success || isKnown()) co_return;
    requestsReceived.push_back(sender.Data);
    Events().OnFriendRequestReceived(sender.Data);
}

Task<CloudResult<>> CloudDBControl::SendFriendRequest(std::string friendCode) {
    Ref<CloudDBControl> control = Instance();
    const auto refuse = [&](const char* key) { return Refuse(CloudError::InvalidInput, Fill(key, friendCode)); };
    if (friendCode == CloudDB::FriendCode()) co_return refuse("add self as friend error text");
    if (HasCode(LocalData().friends.All(), friendCode)) co_return refuse("friend already added text");
    if (HasCode(control->requestsSent, friendCode)) co_return refuse("friend request already sent text");
    if (HasCode(control->requestsReceived, friendCode)) co_return refuse("friend request already received text");

    Task<CloudResult<SocialUser>> asking = CloudDB::GetUserWithFriendCode(friendCode);
    const CloudResult<SocialUser> user = co_await asking;
    if (user.Error == CloudError::UserNotFound) {
        co_return Refuse(CloudError::UserNotFound, Fill("friend code not found text", friendCode));
    }
    if (!user.Success) co_return user;
    Task<CloudResult<>> sending = CloudDB::SendFriendRequest(user.Data.userID);
    const CloudResult<> result = co_await sending;
    if (result.Success && control) {
        control->requestsSent.push_back(user.Data);
        Events().OnFriendRequestSent(user.Data);
    }
    co_return result;
}

Task<CloudResult<>> CloudDBControl::AcceptRequest(std::string userID) {
    if (static_cast<int>(LocalData().friends.Count()) >= DataControl::SocialsData().maxFriends) {
        co_return Refuse(CloudError::MaxFriendCountReached);
    }
    Task<CloudResult<>> accepting = CloudDB::AcceptFriendRequest(userID);
    const CloudResult<> result = co_await accepting;
    if (Ref<CloudDBControl> control = Instance(); control && result.Success) RemoveUser(control->requestsReceived, userID);
    co_return result;
}

Task<CloudResult<>> CloudDBControl::RejectFriendRequest(std::string userID) {
    Task<CloudResult<>> rejecting = CloudDB::RejectFriendRequest(userID);
    const CloudResult<> result = co_await rejecting;
    if (Ref<CloudDBControl> control = Instance(); control && result.Success) RemoveUser(control->requestsReceived, userID);
    co_return result;
}

Task<CloudResult<>> CloudDBControl::RemoveFriend(std::string userID) {
    if (userID == DEMO_USER_ID) co_return Refuse(CloudError::PermissionDenied);
    Task<CloudResult<>> removing = CloudDB::RemoveFriend(userID);
    const CloudResult<> result = co_await removing;
    if (!result.Success) co_return result;
    LocalData().friends.Remove(userID);
    if (Ref<CloudDBControl> control = Instance()) control->RemoveConsultant(userID);
    Events().OnFriendRemoved();
    co_return result;
}
