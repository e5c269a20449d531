#include "online/social/CloudDBControl.h"

#include <algorithm>

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/PeliControl.h"
#include "core/SaveS.h"
#include "core/SharedSaveData.h"
#include "core/TimeAway.h"
#include "core/TimeDateHandler.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "engine/render/RichText.h"
#include "foundation/FormatExtensions.h"
#include "foundation/Localization.h"
#include "foundation/Parsing.h"
#include "foundation/Texts.h"
#include "foundation/Timer.h"
#include "foundation/TimerControl.h"
#include "online/cloud/Cloud.h"
#include "online/social/CloudDBSaveData.h"
#include "online/social/SocialsData.h"
#include "platform/Device.h"
#include "ui/ModalWindow.h"
#include "ui/rewards/CoinSplash.h"
#include "world/street/Spawner.h"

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
    for (const ConsultantCustomizationCategory& category :
         DataControl::SocialsData().consultantCustomizationCategories) {
        look[category.ID] = category.items.empty() ? "" : category.items.front().ID;
    }
    return look;
}

std::string CloudDBControl::Describe() const {
    std::string text = fmt::format("{} is {} ({})\n", CloudDB::FriendCode(), LocalData().username, CloudDB::UserID());
    const auto list = [&](const char* title, const std::vector<SocialUser>& users) {
        text += fmt::format("-- {}: {}\n", title, users.size());
        for (const SocialUser& user : users) text += user.ToString();
    };
    list("friends", LocalData().friends.All());
    list("requests received", requestsReceived);
    list("requests sent", requestsSent);
    text += fmt::format("-- visitors: {}\n", activeConsultants.size());
    for (const ConsultantData& visit : activeConsultants) {
        text += fmt::format("{}, {}, {}\n", visit.user.username, visit.damageBonus, visit.timer->FormatTime());
    }
    return text;
}

void CloudDBControl::SetMood(CloudMood mood) {
    Cloud::OfGame()->SetMood(mood);
}

// -- the game's life --

bool CloudDBControl::IsGameOn() {
    const Ref<PeliControl> game = World::Find<PeliControl>();
    return game && game->LateInited();
}

Task<CloudResult<>> CloudDBControl::InitAsync(bool syncLocalData) {
    CloudDBControl& control = *Instance();
    control.InitScene();
    control.mustSync |= syncLocalData;
    if (control.isInitialized) {
        control.PublishPlanet();
        return Done(CloudResult<>(true, CloudError::None));
    }
    if (!control.signingIn || control.signingIn->IsDone()) control.signingIn = InitOnce();
    return *control.signingIn;
}

Task<CloudResult<>> CloudDBControl::InitOnce() {
    constexpr float SECONDS_UNTIL_NEXT_TRY = 30;
    Ref<CloudDBControl> control = Instance();
    // An account may be there that this save doesn't know it has made.
    control->mustSync |= !DataControl::SharedSave()->isCloudUserCreated;
    Task<CloudResult<>> signIn = SignIn();
    CloudResult<> result = co_await signIn;
    if (result.Success && control) {
        Task<CloudResult<>> sync = SyncLocalData();
        result = co_await sync;
    }
    if (!control) co_return result;
    control->CancelCall(&CloudDBControl::TryAgain);
    if (!result.Success) {
        control->CallLater(&CloudDBControl::TryAgain, SECONDS_UNTIL_NEXT_TRY);
        co_return result;
    }
    control->isInitialized = true;
    Events().OnUsernameChanged();
    control->PublishPlanet();
    UpdateConsultantData(LocalData().selectedConsultantCustomizations);  // he may have changed without a network
    control->ListenForConsultants();
    control->FetchFriends();
    co_return result;
}

Task<CloudResult<>> CloudDBControl::SignIn() {
    if (!Device::IsOnline()) co_return Refuse(CloudError::NetworkNotReachable);
    Task<CloudResult<>> creation = CloudDB::CreateUserIfDoesntExist();
    CloudResult<> result = co_await creation;
    if (!result.Success) co_return result;
    Task<CloudResult<>> signIn = CloudDB::SignIn();
    result = co_await signIn;
    if (result.Success) Log::Info("Signed in as {}", CloudDB::UserID());
    co_return result;
}

// The cloud is the first to know a new name, so a save may have missed it. Looks are the other way round, unless
// another save has just been put in place.
Task<CloudResult<>> CloudDBControl::SyncLocalData() {
    Ref<CloudDBControl> control = Instance();
    Task<CloudResult<SocialUser>> asking = GetUser(CloudDB::UserID());
    const CloudResult<SocialUser> known = co_await asking;
    if (!known.Success) co_return Refuse(known.Error);
    if (!IsGameOn()) co_await Until(IsGameOn);
    if (!control) co_return Refuse(CloudError::Canceled);
    LocalData().username = RichText::Unescape(known.Data.username);
    if (std::exchange(control->mustSync, false)) {
        DataControl::Inventory().SelectConsultantItems(known.Data.selectedCustomizations);
    }
    co_return CloudResult<>(true, CloudError::None);
}

void CloudDBControl::PublishPlanet() {
    if (!PeliControl::IsEvent) (void)CloudDB::SetMaxPlanetReached(Inventory::StatsMainGame().MaxPlanetReached());
}

// Into the scene that begins. Each game pays for the time since it was last played, but these had gone on in the other
// one.
void CloudDBControl::TakeAlong(const std::shared_ptr<Timer>& timer) {
    TimerControl::Instance()->AddTimer(timer);
    timer->startedInPlay = PeliControl::IsEvent;
    if (!PeliControl::IsEvent) timer->AddTime(TimeAway::PlayedInEvent());
}

// Consultants and their timers live on while scenes come and go, but the street and its clock don't know them yet.
void CloudDBControl::InitScene() {
    Ref<TimerControl> timers = TimerControl::Instance();
    if (!timers || scene == timers) return;
    scene = timers;
    if (!std::exchange(isRestored, true)) RestoreConsultants();
    for (const ConsultantData& consultant : activeConsultants) TakeAlong(consultant.timer);
    if (consultantAwayTimer) TakeAlong(consultantAwayTimer);
    if (PeliControl::IsEvent) return;
    TimeDateHandler::Instance()->OnDailyTimer.Add(this, &CloudDBControl::CreateRandomDailyDemoConsultant);
    for (const ConsultantData& consultant : activeConsultants) Spawner::SpawnConsultant(consultant);
    ApplyDamageBonus();
    if (!consultantAwayTimer) UnpackReturnReward();
    isFriendRewardOffered = false;
    for (const SocialUser& known : LocalData().friends.All()) OfferFriendReward(known);
}

bool CloudDBControl::Enabled() {
    return DataControl::SharedSave()->isCloudDBEnabled;
}

void CloudDBControl::SetEnabled(bool enabled) {
    const bool wasEnabled = std::exchange(DataControl::SharedSave()->isCloudDBEnabled, enabled);
    Ref<CloudDBControl> control = Instance();
    if (!enabled || wasEnabled || !control || !control->isInitialized) return;
    control->ListenForConsultants();
    control->FetchFriends();
}

void CloudDBControl::ResetState() {
    Log::Info("The friends of this save are forgotten");
    CloudDB::ResetEvents();
    if (Ref<CloudDBControl> control = Instance()) World::DestroyNow(&control->Object());
}

// -- the player --

Task<CloudResult<>> CloudDBControl::SetUsername(std::string name) {
    Ref<CloudDBControl> control = Instance();
    Task<CloudResult<>> naming = CloudDB::SetUsername(name);
    const CloudResult<> result = co_await naming;
    if (result.Success && control) {
        LocalData().username = Trim(name);
        Events().OnUsernameChanged();
    }
    co_return result;
}

void CloudDBControl::UpdateConsultantData(const ConsultantLook& look) {
    (void)CloudDB::UpdateConsultantData(look);
}

// -- friends --

Task<CloudResult<SocialUser>> CloudDBControl::GetUser(std::string userID) {
    Ref<CloudDBControl> control = Instance();
    Task<CloudResult<SocialUser>> asking = CloudDB::GetUser(userID);
    CloudResult<SocialUser> result = co_await asking;
    SocialUser* known = control && result.Success ? LocalData().friends.Find(userID) : nullptr;
    if (known) {
        result.Data.consultantsSent = known->consultantsSent;
        *known = result.Data;
    }
    co_return result;
}

// What the cloud has told once it doesn't tell again, so there must be an answer.
Routine<CloudResult<SocialUser>> CloudDBControl::AwaitUser(std::string userID) {
    while (true) {
        Task<CloudResult<SocialUser>> asking = GetUser(userID);
        const CloudResult<SocialUser> user = co_await asking;
        if (user.Error != CloudError::NetworkNotReachable && user.Error != CloudError::TimedOut) co_return user;
        co_await RealSeconds(30);
    }
}

// Until the cloud tells of them, he has those of the last time.
void CloudDBControl::FetchFriends() {
    if (!Enabled()) return;
    CloudDB::OnFriendsTold->Add(this, &CloudDBControl::HandleFriendsTold);
    CloudDB::OnFriendAdded->Add(this, &CloudDBControl::HandleFriendAdded);
    CloudDB::OnFriendRequestReceived->Add(this, &CloudDBControl::HandleFriendRequestReceived);
    CloudDB::ListenForFriendAdded();
    CloudDB::ListenForFriendRequests();
}

// Some may have ended it, or belong to another cloud.
void CloudDBControl::HandleFriendsTold(CloudCorner::Ids all) {
    all.insert(DEMO_USER_ID);
    std::vector<std::string> gone;
    for (const SocialUser& known : LocalData().friends.All()) {
        if (!all.contains(known.userID)) gone.push_back(known.userID);
    }
    for (const std::string& userID : gone) LocalData().friends.Remove(userID);
    if (!gone.empty()) Events().OnFriendRemoved();
}

Routine<> CloudDBControl::HandleFriendAdded(CloudDB::FriendData data) {
    CloudResult<SocialUser> known = co_await AwaitUser(data.userID);
    if (!known.Success) co_return;
    known.Data.consultantsSent = data.consultantsSent;
    LocalData().friends.Put(known.Data);
    RemoveUser(requestsSent, data.userID);
    RemoveUser(requestsReceived, data.userID);
    Events().OnFriendAdded(known.Data);
    OfferFriendReward(known.Data);
}

// The first friend is worth something. It is owed until the player has closed the dialog, whatever ends that.
void CloudDBControl::OfferFriendReward(const SocialUser& newFriend) {
    if (newFriend.IsDemoFriend() || LocalData().friendAddedRewardClaimed >= 1) return;
    if (PeliControl::IsEvent || !ModalWindow::Instance() || std::exchange(isFriendRewardOffered, true)) return;
    const RewardHolder reward = DataControl::SocialsData().firstFriendAddedReward;
    const auto give = [reward] {
        LocalData().friendAddedRewardClaimed = 1;
        CoinSplash::Aloita(reward, {0.5f, 0.5f});
    };
    ModalWindow::Show(Fill("friend added reward text", Format(reward.maara)), newFriend.username, {}, {}, {this, give});
}

Routine<> CloudDBControl::HandleFriendRequestReceived(std::string userID) {
    const auto isKnown = [&] { return HasUser(requestsReceived, userID) || LocalData().friends.Find(userID); };
    if (isKnown()) co_return;
    const CloudResult<SocialUser> sender = co_await AwaitUser(userID);
    if (!sender.Success || isKnown()) co_return;
    if (static_cast<int>(requestsReceived.size()) >= DataControl::SocialsData().maxReceivedFriendRequests) {
        Log::Warning("Rejected friend request due to max friend requests reached");
        (void)CloudDB::RejectFriendRequest(userID);
        co_return;
    }
    requestsReceived.push_back(sender.Data);
    Events().OnFriendRequestReceived(sender.Data);
}

Task<CloudResult<>> CloudDBControl::SendFriendRequest(std::string friendCode) {
    Ref<CloudDBControl> control = Instance();
    const std::string shown = RichText::Escape(friendCode);
    const auto refuse = [&](const char* key) { return Refuse(CloudError::InvalidInput, Fill(key, shown)); };
    if (friendCode == CloudDB::FriendCode()) co_return refuse("add self as friend error text");
    if (HasCode(LocalData().friends.All(), friendCode)) co_return refuse("friend already added text");
    if (HasCode(control->requestsSent, friendCode)) co_return refuse("friend request already sent text");
    if (HasCode(control->requestsReceived, friendCode)) co_return refuse("friend request already received text");

    Task<CloudResult<SocialUser>> asking = CloudDB::GetUserWithFriendCode(friendCode);
    const CloudResult<SocialUser> user = co_await asking;
    if (user.Error == CloudError::UserNotFound) {
        co_return Refuse(CloudError::UserNotFound, Fill("friend code not found text", shown));
    }
    if (!user.Success) co_return user;
    Task<CloudResult<>> sending = CloudDB::SendFriendRequest(user.Data.userID);
    const CloudResult<> result = co_await sending;
    if (result.Success && control && !HasUser(control->requestsSent, user.Data.userID)) {
        control->requestsSent.push_back(user.Data);
        Events().OnFriendRequestSent(user.Data);
    }
    co_return result;
}

Task<CloudResult<>> CloudDBControl::AcceptRequest(std::string userID) {
    if (static_cast<int>(LocalData().friends.Count()) >= DataControl::SocialsData().maxFriends) {
        co_return Refuse(CloudError::MaxFriendCountReached);
    }
    Task<CloudResult<>> answer = EndRequest(userID, CloudDB::AcceptFriendRequest(userID));
    co_return co_await answer;
}

Task<CloudResult<>> CloudDBControl::RejectFriendRequest(std::string userID) {
    return EndRequest(userID, CloudDB::RejectFriendRequest(userID));
}

// With an answer, it waits no more.
Task<CloudResult<>> CloudDBControl::EndRequest(std::string userID, Task<CloudResult<>> answering) {
    Ref<CloudDBControl> control = Instance();
    const CloudResult<> result = co_await answering;
    if (result.Success && control) RemoveUser(control->requestsReceived, userID);
    co_return result;
}

Task<CloudResult<>> CloudDBControl::RemoveFriend(std::string userID) {
    Ref<CloudDBControl> control = Instance();
    if (userID == DEMO_USER_ID) co_return Refuse(CloudError::PermissionDenied);
    Task<CloudResult<>> removing = CloudDB::RemoveFriend(userID);
    const CloudResult<> result = co_await removing;
    if (!result.Success || !control) co_return result;
    LocalData().friends.Remove(userID);
    control->RemoveConsultant(userID);
    Events().OnFriendRemoved();
    co_return result;
}
