#pragma once

#include <atomic>
#include <chrono>
#include <memory>
#include <mutex>
#include <string>

#include "engine/data/Enum.h"
#include "online/cloud/CloudStore.h"

// How the cloud treats those who ask: as it should; nobody reaches it; it answers accounts 20 s later; it does what is
// asked, but the answer gets lost; it hears everything twice, as networks repeat what they aren't sure of.
ENUM(CloudMood, fine, fails, late, silent, twice)

// The way to what players share: a store in a file of this machine, or a server that keeps one for many.
class Cloud {
public:
    // A file's name, or an address with http:// or https://.
    explicit Cloud(std::string place);
    // The one of this game: where the app was told that players meet, or else in a file beside its saves.
    static std::shared_ptr<Cloud> OfGame();
    // Where many machines meet. Otherwise only those who play on this one do.
    bool IsServer() const { return isServer; }

    // See CloudStore::Answer. It takes as long as it takes, so only work on other threads may ask.
    CloudAnswer Ask(const std::string& subject, const std::string& question);
    // The player closes the game: all who wait for an answer now, or ask later, give up within two seconds.
    void Hurry();

    // For developers and tests.
    void SetMood(CloudMood newMood) { mood = newMood; }
    CloudMood Mood() const { return mood; }

private:
    using Moment = std::chrono::steady_clock::time_point;

    CloudAnswer Forward(const std::string& subject, const std::string& question);
    CloudAnswer AskServer(const std::string& subject, const std::string& question);
    void NoteTrouble(const std::string& trouble);
    CloudAnswer AskFile(const std::string& subject, const std::string& question);

    const std::string place;
    const bool isServer;
    std::atomic<Moment> end = Moment::max();
    std::atomic<CloudMood> mood = CloudMood::fine;
    std::atomic<bool> isInTrouble = false;  // as the log has it
    std::mutex opening;
    std::unique_ptr<CloudStore> store;  // once the first one has asked
};
