// Consultants: the player's own, and those who visit him.

#include <algorithm>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "economy/UpgradeControl.h"
#include "engine/app/Clock.h"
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
#include "ui/rewards/CoinSplash.h"
#include "world/street/Spawner.h"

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
    const Ref<CloudDBControl> control = World::Find<CloudDBControl>();  // also when the app ends
    if (!control || !control->isRestored) return;
    CloudDBSaveData& local = LocalData();
    local.activeConsultantsSaveData.clear();
    for (const ConsultantData& consultant : control->activeConsultants) {
        local.activeConsultantsSaveData.emplace_back(consultant.user.userID, consultant.timer->TimeLeft());
    }
    local.consultantAwayTimeLeft = control->consultantAwayTimer ? control->consultantAwayTimer->TimeLeft() : 0;
}

// A damaged save may have lost the friend whom everybody has, or keep somebody away for ever.
void CloudDBControl::RestoreConsultants() {
    CloudDBSaveData& local = LocalData();
    SocialUser demoUser = DemoUser();
    demoUser.consultantsSent = local.consultantsSentToDemoUser;
    local.friends.Put(std::move(demoUser));
    const double away = std::min(local.consultantAwayTimeLeft, VisitSeconds());
    if (away > 0) StartConsultantTimer(away);
    for (const auto& [userID, saved] : local.activeConsultantsSaveData) {
        const SocialUser* user = local.friends.Find(userID);
        const double seconds = std::min(saved, VisitSeconds());
        if (user && seconds > 0 && !IsVisiting(userID)) AddConsultant(*user, seconds);
    }
    areVisitsSaved = true;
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
    if (!control->IsConsultantAvailable() || control->isSendingConsultant) {
        co_return CloudResult<>(false, CloudError::AlreadyInProgress);
    }
    if (friendID != DEMO_USER_ID) {
        if (!Device::IsOnline()) co_return CloudResult<>(false, CloudError::NetworkNotReachable);
        control->isSendingConsultant = true;
        Task<CloudResult<>> sending = CloudDB::SendConsultant(friendID);
        const CloudResult<> result = co_await sending;
        if (result.Success && !IsGameOn()) co_await Until(IsGameOn);
        if (!control) co_return result;
        control->isSendingConsultant = false;
        if (!result.Success) co_return result;
    }
    control->OnConsultantSent(friendID);
    // He is with the friend already, so he mustn't be at home again if the app is killed now.
    if (friendID != DEMO_USER_ID) DataControl::PC().SaveNow();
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
    local.consultantSentStartTime = local.consultantAwayTimeLeft = seconds;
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
    if (!PeliControl::IsEvent) UnpackReturnReward();
    Events().OnConsultantStatusChanged(ConsultantStatus::returned);
}

// Only the main game knows what it is worth. A journey without a length has been paid.
void CloudDBControl::UnpackReturnReward() {
    CloudDBSaveData& local = LocalData();
    if (std::exchange(local.consultantSentStartTime, 0) <= 0) return;
    RewardHolder reward = DataControl::SocialsData().GetReturnReward(local.consultantSentFriendID == DEMO_USER_ID);
    // What he brought the last time may still wait for the player.
    if (const std::optional<RewardHolder> waiting = std::exchange(local.unclaimedReturnReward, {})) {
        if (reward.CanMerge(*waiting)) {
            reward.Merge(*waiting);
        } else {
            CoinSplash::Aloita(*waiting, {0.5f, 0.5f});
        }
    }
    local.unclaimedReturnReward = reward;
}

// -- those who visit --

void CloudDBControl::ListenForConsultants() {
    if (!Enabled()) return;
    CloudDB::OnConsultantReceived->Add(this, &CloudDBControl::HandleConsultantReceived);
    CloudDB::ListenForConsultants();
}

Routine<> CloudDBControl::HandleConsultantReceived(std::string userID, long long timestamp, double secondsAgo) {
    const double end = Clock::SinceStart() + VisitSeconds() - std::max(secondsAgo, 0.0);
    const auto secondsLeft = [&] { return end - Clock::SinceStart(); };
    if (secondsLeft() > 0 && !IsVisiting(userID, secondsLeft())) {
        const CloudResult<SocialUser> sender = co_await AwaitUser(userID);
        if (sender.Success && !LocalData().friends.Find(userID)) {
            Task<CloudResult<bool>> friendship = CloudDB::IsFriend(userID);
            if ((co_await friendship).Data) LocalData().friends.Put(sender.Data);
        }
        // What is taken off for the time before this start doesn't concern him.
        if (!IsGameOn()) co_await Until(IsGameOn);
        if (sender.Success) CreateConsultant(sender.Data, secondsLeft());
    }
    // On disk before the cloud forgets him; several who come at once are saved together.
    co_await Seconds(1);
    if (!IsGameOn()) co_await Until(IsGameOn);
    if (!areVisitsSaved) areVisitsSaved = DataControl::PC().SaveNow();
    if (areVisitsSaved) (void)CloudDB::ClearConsultant(userID, timestamp);
}

// For about that long, or longer.
bool CloudDBControl::IsVisiting(const std::string& userID, double seconds) const {
    constexpr double INACCURACY = 300;
    return std::ranges::any_of(activeConsultants, [&](const ConsultantData& visit) {
        return visit.user.userID == userID && visit.timer->TimeLeft() > seconds - INACCURACY;
    });
}

void CloudDBControl::CreateConsultant(const SocialUser& user, double seconds) {
    if (seconds <= 0) return;
    if (IsVisiting(user.userID, seconds)) {
        Log::Error("Receiving a second consultant from same user not allowed. ID: {}", user.userID);
        return;
    }
    RemoveConsultant(user.userID);  // he was sent again just before he would have left
    AddConsultant(user, seconds);
    if (PeliControl::IsEvent) {
        Log::Info("Consultant created in event. Will not be spawned until returning to main game.");
        return;
    }
    ApplyDamageBonus();
    const ConsultantData visit = activeConsultants.back();
    Spawner::SpawnConsultant(visit);
    Events().OnConsultantReceived(visit);
}

void CloudDBControl::AddConsultant(const SocialUser& user, double seconds) {
    const float bonus = DataControl::SocialsData().GetDamageBonus(user.selectedCustomizations);
    const auto leave = [this, userID = user.userID] { RemoveConsultant(userID); };
    activeConsultants.push_back({user, bonus, StartTravelTimer(seconds, {this, leave})});
    areVisitsSaved = false;
}

void CloudDBControl::RemoveConsultant(const std::string& userID) {
    const auto found =
        std::ranges::find(activeConsultants, userID, [](const ConsultantData& v) { return v.user.userID; });
    if (found == activeConsultants.end()) return;
    const std::shared_ptr<Timer> timer = found->timer;
    activeConsultants.erase(found);
    ApplyDamageBonus();
    // Whose time is over walks out by himself.
    if (timer->IsFinished()) return;
    timer->StopTimer();
    if (!PeliControl::IsEvent) Spawner::RemoveConsultant(userID);
}

void CloudDBControl::ApplyDamageBonus() const {
    if (PeliControl::IsEvent) return;
    float multiplier = 1;
    for (const ConsultantData& consultant : activeConsultants) multiplier += consultant.damageBonus;
    UpgradeControl::Instance()->SetReceivedConsultantMultiplier(multiplier);
}

// On some days she has come by herself when the lesson wants her.
void CloudDBControl::CreateDemoConsultant() {
    if (!IsVisiting(DEMO_USER_ID, VisitSeconds())) CreateConsultant(DemoUser(), VisitSeconds());
}

void CloudDBControl::CreateRandomDailyDemoConsultant() {
    if (PeliControl::IsEvent || !activeConsultants.empty() || !DataControl::Kaivos().IsConsultantUnlocked()) return;
    if (Random::Value() < DataControl::SocialsData().demoConsultantDailyVisitChance) CreateDemoConsultant();
}
