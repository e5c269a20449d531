#include "online/social/ConsultantVisits.h"

#include <algorithm>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/TimeDateHandler.h"
#include "economy/UpgradeControl.h"
#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "engine/numbers/Random.h"
#include "foundation/time/Timer.h"
#include "mine/Kaivos.h"
#include "online/social/CloudDBControl.h"
#include "online/social/CloudDBSaveData.h"
#include "online/social/SocialsData.h"
#include "online/social/VisitTimer.h"
#include "world/street/Spawner.h"

DEFINE_COMPONENT(ConsultantVisits)

// -- the game's life --

void ConsultantVisits::Restore() {
    CloudDBSaveData& local = CloudDBControl::LocalData();
    for (const auto& [userID, saved] : local.activeConsultantsSaveData) {
        const SocialUser* user = local.friends.Find(userID);
        const double seconds = std::min(saved, DataControl::SocialsData().VisitSeconds());
        if (user && seconds > 0 && !IsVisiting(userID)) Add(*user, seconds);
    }
    areKept = true;
}

void ConsultantVisits::Save() const {
    auto& saved = CloudDBControl::LocalData().activeConsultantsSaveData;
    saved.clear();
    for (const ConsultantData& visit : visits) saved.emplace_back(visit.user.userID, visit.timer->TimeLeft());
}

bool ConsultantVisits::AreKept() {
    if (!areKept) areKept = DataControl::PC().SaveNow();
    return areKept;
}

void ConsultantVisits::EnterScene() {
    for (const ConsultantData& visit : visits) TakeAlong(visit.timer);
    if (PeliControl::IsEvent) return;
    TimeDateHandler::Instance()->OnDailyTimer.Add(this, &ConsultantVisits::BeginRandomDailyDemo);
    for (const ConsultantData& visit : visits) Spawner::SpawnConsultant(visit);
    ApplyDamageBonus();
}

// -- who comes and goes --

bool ConsultantVisits::IsVisiting(const std::string& userID, double seconds) const {
    constexpr double INACCURACY = 300;
    return std::ranges::any_of(visits, [&](const ConsultantData& visit) {
        return visit.user.userID == userID && visit.timer->TimeLeft() > seconds - INACCURACY;
    });
}

void ConsultantVisits::Begin(const SocialUser& user, double seconds) {
    if (seconds <= 0) return;
    if (IsVisiting(user.userID, seconds)) {
        Log::Error("Receiving a second consultant from same user not allowed. ID: {}", user.userID);
        return;
    }
    End(user.userID);  // he was sent again just before he would have left
    Add(user, seconds);
    if (PeliControl::IsEvent) {
        Log::Info("Consultant created in event. Will not be spawned until returning to main game.");
        return;
    }
    ApplyDamageBonus();
    const ConsultantData visit = visits.back();
    Spawner::SpawnConsultant(visit);
    CloudDBControl::Events().OnConsultantReceived(visit);
}

void ConsultantVisits::Add(const SocialUser& user, double seconds) {
    const float bonus = DataControl::SocialsData().GetDamageBonus(user.selectedCustomizations);
    const auto leave = [this, userID = user.userID] { End(userID); };
    visits.push_back({user, bonus, StartVisitTimer(seconds, {this, leave})});
    areKept = false;
}

void ConsultantVisits::End(const std::string& userID) {
    const auto found = std::ranges::find(visits, userID, [](const ConsultantData& v) { return v.user.userID; });
    if (found == visits.end()) return;
    const std::shared_ptr<Timer> timer = found->timer;
    visits.erase(found);
    ApplyDamageBonus();
    // Whose time is over walks out by himself.
    if (timer->IsFinished()) return;
    timer->StopTimer();
    if (!PeliControl::IsEvent) Spawner::RemoveConsultant(userID);
}

void ConsultantVisits::ApplyDamageBonus() const {
    if (PeliControl::IsEvent) return;
    float multiplier = 1;
    for (const ConsultantData& visit : visits) multiplier += visit.damageBonus;
    UpgradeControl::Instance()->SetReceivedConsultantMultiplier(multiplier);
}

// On some days she has come by herself when the lesson wants her.
void ConsultantVisits::BeginDemo() {
    const double seconds = DataControl::SocialsData().VisitSeconds();
    if (!IsVisiting(CloudDBControl::DEMO_USER_ID, seconds)) Begin(CloudDBControl::DemoUser(), seconds);
}

void ConsultantVisits::BeginRandomDailyDemo() {
    if (PeliControl::IsEvent || !visits.empty() || !DataControl::Kaivos().IsConsultantUnlocked()) return;
    if (Random::Value() < DataControl::SocialsData().demoConsultantDailyVisitChance) BeginDemo();
}
