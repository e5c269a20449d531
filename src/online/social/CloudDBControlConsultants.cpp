// Consultants: the player's own, and those who visit him.

#include <algorithm>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "economy/UpgradeControl.h"
#include "engine/app/Log.h"
#include "engine/numbers/Random.h"
#include "foundation/Timer.h"
#include "mine/Kaivos.h"
#include "online/social/CloudDBControl.h"
#include "online/social/CloudDBSaveData.h"
#include "online/social/SocialsData.h"
#include "platform/Device.h"
#include "tasks/TaskController.h"
#include "tasks/tutorial/TutorialControl.h"
#include "tasks/tutorial/TutorialSaveData.h"
#include "world/Spawner.h"

namespace {

// It goes on while the player is away; no time warp hurries anybody home.
std::shared_ptr<Timer> StartTravelTimer(double seconds, Callback<> onFinish) {
    std::shared_ptr<Timer> timer = Timer::Start(seconds, std::move(onFinish));
    timer->autoPassTime = timer->timewarpIgnore = true;
    return timer;
}

double VisitSeconds() {
    return DataControl::SocialsData().consultantDurationHours * 3600.0;
}

}  // namespace

void CloudDBControl::SaveData() {
    Ref<CloudDBControl> control = Instance();
    if (!control || !control->isRestored) return;
    CloudDBSaveData& local = LocalData();
    local.activeConsultantsSaveData.clear();
    for (const ConsultantData& consultant : control->activeConsultants) {
        local.activeConsultantsSaveData.emplace_back(consultant.user.userID, consultant.timer->TimeLeft());
    }
    local.consultantAwayTimeLeft = control->consultantAwayTimer ? control->consultantAwayTimer->TimeLeft() : 0;
}

void CloudDBControl::RestoreConsultants() {
    if (std::exchange(isRestored, true)) return;
    CloudDBSaveData& local = LocalData();
    if (local.consultantAwayTimeLeft > 0) StartConsultantTimer(local.consultantAwayTimeLeft);
    for (const auto& [userID, seconds] : local.activeConsultantsSaveData) {
        if (const SocialUser* user = local.friends.Find(userID)) CreateConsultant(*user, seconds);
    }
}

// -- the player's own --

bool CloudDBControl::IsConsultantAvailable() const {
    return !consultantAwayTimer || consultantAwayTimer->IsFinished();
}

bool CloudDBControl::ShowConsultantNotification() const {
    return Enabled() && DataControl::Kaivos().IsConsultantUnlocked() && IsConsultantAvailable();
}

Task<CloudResult<>> CloudDBControl::SendConsultant(std::string friendID) {
    Ref<CloudDBControl> control = Instance();
    if (!control->IsConsultantAvailable()) co_return CloudResult<>(false, CloudError::AlreadyInProgress);
    if (friendID != DEMO_USER_ID) {
        if (!Device::IsOnline()) co_return CloudResult<>(false, CloudError::NetworkNotReachable);
        Task<CloudResult<>> sending = CloudDB::SendConsultant(friendID);
        const CloudResult<> result = co_await sending;
        if (!result.Success || !control) co_return result;
    }
    control->OnConsultantSent(friendID);
    co_return CloudResult<>(true, CloudError::None);
}

// However late the answer came: he is on his way.
void CloudDBControl::OnConsultantSent(const std::string& friendID) {
    CloudDBSaveData& local = LocalData();
    SocialUser* to = local.friends.Find(friendID);
    const double seconds = to ? to->GetVisitDuration() : VisitSeconds();
    if (to) ++to->consultantsSent;
    if (friendID == DEMO_USER_ID) ++local.consultantsSentToDemoUser;
    local.consultantSentFriendID = friendID;
    local.consultantSentStartTime = seconds;
    StartConsultantTimer(seconds);
    if (TutorialControl::SaveData()->ConsultantTutorialState == 1) {
        TutorialControl::Instance()->CompleteConsultantTutorial();
    }
    TaskController::Instance()->TaskPiste(TaskTyyppi::sendConsultant, 1);
}

void CloudDBControl::StartConsultantTimer(double seconds) {
    consultantAwayTimer = StartTravelTimer(seconds, {this, &CloudDBControl::HandleConsultantReturned});
    Events().OnConsultantStatusChanged(ConsultantStatus::away);
}

void CloudDBControl::HandleConsultantReturned() {
    consultantAwayTimer.reset();
    CloudDBSaveData& local = LocalData();
    RewardHolder reward =
        DataControl::SocialsData().GetReturnReward(local.consultantSentFriendID == DEMO_USER_ID);
    // What he brought the last time may still wait for the player.
    if (local.unclaimedReturnReward) {
        if (reward.CanMerge(*local.unclaimedReturnReward)) {
            reward.Merge(*local.unclaimedReturnReward);
        } else {
            DataControl::Inventory().AddReward(*local.unclaimedReturnReward);
        }
    }
    local.unclaimedReturnReward = reward;
    Events().OnConsultantStatusChanged(ConsultantStatus::returned);
}

// -- those who visit --

void CloudDBControl::ListenForConsultants() {
    if (!Enabled()) return;
    CloudDB::OnConsultantReceived->Add(this, &CloudDBControl::HandleConsultantReceived);
    CloudDB::ListenForConsultants();
}

Routine<> CloudDBControl::HandleConsultantReceived(std::string userID, long long timestamp) {
    Task<CloudResult<>> clearing = CloudDB::ClearConsultant(userID);
    co_await clearing;
    const double left = VisitSeconds() - CloudDB::TimePassed(timestamp);
    if (left <= 0 || std::ranges::count(activeConsultants, userID, [](const auto& one) { return one.user.userID; })) {
        co_return;
    }
    Task<CloudResult<SocialUser>> asking = GetUser(userID);
    const CloudResult<SocialUser> sender = co_await asking;
    if (!sender.Success) co_return;
    if (!LocalData().friends.Find(userID)) {
        Task<CloudResult<bool>> friendship = CloudDB::IsFriend(userID);
        if ((co_await friendship).Data) LocalData().friends.Put(sender.Data);
    }
    CreateConsultant(sender.Data, left);
}

void CloudDBControl::CreateConsultant(const SocialUser& user, double seconds) {
    if (std::ranges::count(activeConsultants, user.userID, [](const auto& one) { return one.user.userID; })) {
        Log::Error("Receiving a second consultant from same user not allowed. ID: {}", user.userID);
        return;
    }
    if (seconds <= 0) return;
    const float bonus = DataControl::SocialsData().GetDamageBonus(user.selectedCustomizations);
    const auto leave = [this, userID = user.userID] { RemoveConsultant(userID); };
    const ConsultantData& consultant =
        activeConsultants.emplace_back(ConsultantData{user, bonus, StartTravelTimer(seconds, {this, leave})});
    if (PeliControl::IsEvent) {
        Log::Info("Consultant created in event. Will not be spawned until returning to main game.");
        return;
    }
    ApplyDamageBonus();
    Spawner::SpawnConsultant(consultant);
    Events().OnConsultantReceived(ConsultantData(consultant));
}

void CloudDBControl::RemoveConsultant(const std::string& userID) {
    const auto isHis = [&](const ConsultantData& one) { return one.user.userID == userID; };
    const auto found = std::ranges::find_if(activeConsultants, isHis);
    if (found == activeConsultants.end()) return;
    const bool hasFinished = found->timer->IsFinished();
    found->timer->StopTimer();
    std::erase_if(activeConsultants, isHis);
    ApplyDamageBonus();
    // Whose time is over walks out by himself.
    if (!hasFinished) Spawner::RemoveConsultant(userID);
}

void CloudDBControl::ApplyDamageBonus() const {
    if (PeliControl::IsEvent) return;
    float multiplier = 1;
    for (const ConsultantData& consultant : activeConsultants) multiplier += consultant.damageBonus;
    UpgradeControl::Instance()->SetReceivedConsultantMultiplier(multiplier);
}

void CloudDBControl::CreateDemoConsultant() {
    CreateConsultant(DemoUser(), VisitSeconds());
}

void CloudDBControl::CreateRandomDailyDemoConsultant() {
    if (PeliControl::IsEvent || !activeConsultants.empty() || !DataControl::Kaivos().IsConsultantUnlocked()) return;
    if (Random::Value() < DataControl::SocialsData().demoConsultantDailyVisitChance) CreateDemoConsultant();
}
