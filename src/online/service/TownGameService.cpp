#include "online/service/TownGameService.h"

#include <utility>

#include "engine/data/Define.h"
#include "engine/files/Preferences.h"
#include "foundation/Guid.h"
#include "online/cloud/Cloud.h"
#include "online/cloud/CloudAccount.h"
#include "online/service/KeptTexts.h"
#include "online/social/CloudDBControl.h"
#include "online/social/CloudDBSaveData.h"

DEFINE_COMPONENT(TownGameService)

namespace {

// Who plays here, as the service knows him. It belongs to the device, so that he stays the same with any save.
constexpr const char* NAME = "GameServiceName";
constexpr const char* PASSWORD = "GameServicePassword";

constexpr float SECONDS_BETWEEN_TRIES = 15, LATE_SECONDS = 30;

}  // namespace

void TownGameService::OnCreate() {
    Singleton::OnCreate();
    account = std::make_shared<CloudAccount>(Cloud::OfGame());
    texts = std::make_shared<KeptTexts>();
}

// -- who plays --

void TownGameService::Authenticate() {
    if (!signingIn.IsRunning()) signingIn = StartRoutine(SignIn());
}

// Without a network it goes on trying: that is nobody's fault.
Routine<> TownGameService::SignIn() {
    if (mood == ServiceMood::cancels || mood == ServiceMood::fails) {
        std::string error = mood == ServiceMood::cancels ? "cancelled" : "failed";
        co_await TellOfSignIn(error);
        co_return;
    }
    if (!Preferences::Has(NAME)) {
        Preferences::SetText(NAME, NewGuid());
        Preferences::SetText(PASSWORD, NewGuid());
        Preferences::Save();
    }
    const std::string name = Preferences::GetText(NAME), password = Preferences::GetText(PASSWORD);
    CloudAnswer answer;
    while (true) {
        Task<CloudAnswer> entering = account->SignIn(name, password);
        answer = co_await entering;
        if (answer.status == 404) {
            Task<CloudAnswer> creating = account->Create(name, password);
            answer = co_await creating;
        }
        if (answer.status != 0) break;
        co_await RealSeconds(SECONDS_BETWEEN_TRIES);
    }
    std::string error = answer.Ok() ? "" : answer.body;
    co_await TellOfSignIn(error);
}

Routine<> TownGameService::TellOfSignIn(std::string error) {
    if (mood == ServiceMood::late) co_await RealSeconds(LATE_SECONDS);
    isSignedIn = error.empty();
    for (int i = 0; i < (mood == ServiceMood::twice ? 2 : 1); ++i) {
        if (onAuthStatus) onAuthStatus(isSignedIn, error);
    }
}

void TownGameService::SignOut() {
    signingIn.Stop();
    synchronizing.Stop();
    account->SignOut();
    texts = std::make_shared<KeptTexts>();
    isSignedIn = false;
}

// -- leaderboards --

// Some come at once, and go out together.
void TownGameService::ReportScore(const std::string& leaderboard, std::int64_t score) {
    scores[leaderboard] = score;
    if (!WaitsForCall(&TownGameService::SendScores)) CallLater(&TownGameService::SendScores, 0);
}

void TownGameService::SendScores() {
    DataNode all{DataNode::Members{}};
    for (const auto& [leaderboard, score] : std::exchange(scores, {})) all[leaderboard] = score;
    if (all.Children().empty()) return;
    const std::string& name = CloudDBControl::LocalData().username;
    (void)account->Ask("scores", DataNode::Members{{"name", name}, {"scores", all}});
}

void TownGameService::ShowLeaderboards(const std::string& /*leaderboard*/) {
    SendScores();
}

// -- what is kept for the player --

std::string TownGameService::GetText(const std::string& key) const {
    return texts->Get(key);
}

void TownGameService::SetText(const std::string& key, const std::string& text) {
    texts->Set(key, text);
}

// What is asked for meanwhile comes right after.
void TownGameService::Synchronize() {
    wantsToSynchronize = true;
    if (!synchronizing.IsRunning()) synchronizing = StartRoutine(SynchronizeTexts());
}

Routine<> TownGameService::SynchronizeTexts() {
    while (std::exchange(wantsToSynchronize, false)) {
        Task<bool> task = mood == ServiceMood::fails ? Done(false) : KeptTexts::Synchronize(texts, account);
        const bool succeeded = co_await task;
        if (mood == ServiceMood::late) co_await RealSeconds(LATE_SECONDS);
        for (int i = 0; i < (mood == ServiceMood::twice ? 2 : 1); ++i) {
            if (onSynchronized) onSynchronized(succeeded);
        }
    }
}
