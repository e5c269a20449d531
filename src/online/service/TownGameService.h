#pragma once

#include <cstdint>
#include <map>
#include <memory>
#include <string>

#include "engine/data/Enum.h"
#include "engine/routines/Routine.h"
#include "foundation/objects/Singleton.h"
#include "online/service/Leaderboard.h"
#include "platform/GameService.h"

class CloudAccount;
class KeptTexts;

// How the service treats the player: as it should; it answers half a minute late or twice; he cancels each sign-in at
// once; nothing works.
ENUM(ServiceMood, fine, late, twice, cancels, fails)

// The game service where no phone brings one. It stands on the cloud: if that is a file of this machine, each data
// folder is a player of his own, and is signed in without a question. On a server he tells his name and a password,
// once.
class TownGameService : public Singleton<TownGameService>, public GameService {
public:
    void OnCreate() override;

    bool IsAuthenticated() const override { return isSignedIn; }
    std::string Player() const override;
    void Authenticate(bool isCalledFor) override;
    void SignOut() override;

    void ReportScore(const std::string& leaderboard, std::int64_t score) override;
    void ShowLeaderboards(const std::string& leaderboard) override;
    // For the screen that shows them: all who are on it, or only the player with the last score that he has reported.
    Task<std::optional<Leaderboard>> FetchLeaderboard(const std::string& name) const;
    LeaderboardRow OwnRow(const std::string& leaderboard) const;

    std::string GetText(const std::string& key) const override;
    void SetText(const std::string& key, const std::string& text) override;
    void MoveText(const std::string& key, const std::string& newKey) override;
    void Synchronize() override;
    bool IsSynchronized() const override;

    // For developers and tests.
    void SetMood(ServiceMood newMood) { mood = newMood; }
    ServiceMood Mood() const { return mood; }

private:
    Routine<> SignIn(bool isCalledFor);
    Routine<bool> AskPlayer(bool isCalledFor);
    Routine<> TellOfSignIn(std::string error);
    Routine<> SynchronizeTexts();
    void SendScores();

    std::shared_ptr<CloudAccount> account;
    std::shared_ptr<KeptTexts> texts;
    std::map<std::string, std::int64_t> scores;  // that were reported last
    bool hasNewScores = false;
    bool isSignedIn = false, wantsToSynchronize = false;
    RoutineHandle signingIn, synchronizing;
    ServiceMood mood = ServiceMood::fine;
    METHODS(SetMood)
    COMPONENT(TownGameService, Component)
};
