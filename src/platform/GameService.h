#pragma once

#include <cstdint>
#include <functional>
#include <string>

// The game service that a phone brings: the player has an account there, which he keeps when he buys another phone. It
// compares his scores with those of others, and keeps texts for him, such as a copy of his save. All answers may come
// at any time, or never.
class GameService {
public:
    virtual ~GameService() = default;

    virtual bool IsAuthenticated() const = 0;
    // By which the service tells players apart, also before it has answered; empty if nobody is signed in here.
    virtual std::string Player() const = 0;
    // May ask the player for his name: at once, if he has called for that, or else when he has time. Without a network
    // it waits for one.
    virtual void Authenticate(bool isCalledFor) = 0;
    virtual void SignOut() = 0;
    // He is signed in now, or not; with an error, if he has cancelled it or it went wrong.
    std::function<void(bool isSignedIn, const std::string& error)> onAuthStatus;

    virtual void ReportScore(const std::string& leaderboard, std::int64_t score) = 0;
    // Opens the one of that name, or all without a name.
    virtual void ShowLeaderboards(const std::string& leaderboard) = 0;

    // What is kept for him, as it was at the last synchronisation, with what was set here since. Empty texts are gone.
    virtual std::string GetText(const std::string& key) const = 0;
    virtual void SetText(const std::string& key, const std::string& text) = 0;
    // Keeps one under another name, also if it is damaged.
    virtual void MoveText(const std::string& key, const std::string& newKey) = 0;
    // If another device has kept something since, that stays, and what was set here is dropped.
    virtual void Synchronize() = 0;
    // Whether nothing that was set here is still on its way.
    virtual bool IsSynchronized() const = 0;
    std::function<void(bool succeeded)> onSynchronized;
};
