#include "online/GCManager.h"

#include <algorithm>
#include <utility>

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/PeliControl.h"
#include "core/SharedSaveData.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "engine/objects/World.h"
#include "online/service/TownGameService.h"

DEFINE_COMPONENT(GCManager)

namespace {

constexpr int CANCELS_UNTIL_SILENCE = 2;

std::int64_t WholePart(double score) {
    return static_cast<std::int64_t>(std::clamp(score, 0.0, 1e18));
}

}  // namespace

void GCManager::OnCreate() {
    Singleton::OnCreate();
    SetService(Ref<GameService>(TownGameService::Instance()));
}

void GCManager::SetService(Ref<GameService> newService) {
    service = newService;
    service->onAuthStatus = [this](bool isSignedIn, const std::string& error) {
        OnAuthStatusChange(isSignedIn, error);
    };
    service->onSynchronized = [this](bool succeeded) { OnSynchronizeComplete(succeeded); };
}

// -- the player's account --

void GCManager::Init() {
    const Ref<GCManager> manager = Instance();  // also for whoever isn't asked: he may look for the leaderboards
    if (IsAuthenticated()) {
        Log::Info("Player already authenticated");
        return;
    }
    const int cancels = DataControl::SharedSave()->gameServiceLoginCancelledCount;
    if (cancels < CANCELS_UNTIL_SILENCE) {
        manager->Authenticate(false);
    } else {
        Log::Info("Log in cancellattu aiemmin {} kertaa, ei authata alussa!", cancels);
    }
}

// Also while the app ends, and takes the save to the cloud once more: by then there is no Instance.
bool GCManager::IsAuthenticated() {
    const Ref<GCManager> manager = World::Find<GCManager>();
    return manager && manager->service && manager->service->IsAuthenticated();
}

void GCManager::InitGC() {
    Instance()->Authenticate(true);
}

void GCManager::Authenticate(bool isCalledFor) {
    isSigningIn = true;
    service->Authenticate(isCalledFor);
}

void GCManager::SignOutGC() {
    Instance()->service->SignOut();
    Instance()->ForgetCloudSave();
}

// The service may tell twice, but the player has cancelled once.
void GCManager::OnAuthStatusChange(bool isSignedIn, const std::string& error) {
    const bool isFirst = std::exchange(isSigningIn, false);
    if (!error.empty()) {
        Log::Info("Failed login with error : {}", error);
        if (isFirst) ++DataControl::SharedSave()->gameServiceLoginCancelledCount;
        return;
    }
    Log::Info("Auth status: {}", isSignedIn ? "signed in" : "signed out");
    if (isSignedIn) OnUserAuthSuccess();
}

void GCManager::OnUserAuthSuccess() {
    const bool hasCancelled = std::exchange(DataControl::SharedSave()->gameServiceLoginCancelledCount, 0) > 0;
    // Or a crash would sign him out again.
    if (hasCancelled && PeliControl::CanPlay()) DataControl::PC().SaveNow();
    if (naytaLeaderboardsKunKirjauduttu) NaytaLeaderboard("");
    SyncCloudSaves();
    OnUserAuthSuccessEvent->Raise();
}

// -- leaderboards --

void GCManager::NaytaLeaderboard(const std::string& lbNimi) {
    const Ref<GCManager> manager = Instance();
    if (IsAuthenticated()) {
        ReportAllScores();
        manager->service->ShowLeaderboards(lbNimi);
    } else {
        manager->naytaLeaderboardsKunKirjauduttu = true;
        manager->Authenticate(true);
    }
}

void GCManager::ReportAllScores() {
    if (!DataControl::PC().Inited() || !IsAuthenticated()) return;
    const GameStats& stats = Inventory::Stats();
    ReportScore("MaxLevelReached", DataControl::PC().MineLevel());
    ReportScore("MineralsMined", stats.TotalOresMined());
    ReportScore("ZizidUdUzivRecord", WholePart(stats.autopelinEnnatys));
    ReportScore("TotalTaps", stats.oretaps);
    ReportScore("DiamondsSpent", stats.diamondsSpent);
    ReportScore("WorkersRecruited", WholePart(stats.workersRecruited));
    ReportScore("ExplosivesUsed", stats.explosivesUsed);
    ReportScore("StarsCollected", stats.StarsCollected());
    Log::Info("All scores submitted to leaderboard");
}

void GCManager::ReportScore(const std::string& lbNimi, std::int64_t score) {
    Instance()->service->ReportScore(lbNimi, score);
}
