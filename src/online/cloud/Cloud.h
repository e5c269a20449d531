#pragma once

#include <atomic>
#include <memory>
#include <mutex>
#include <string>

#include "online/cloud/CloudStore.h"

// The way to what players share: a store in a file of this machine, or a server that keeps one for many.
class Cloud {
public:
    // A file's name, or an address with http:// or https://.
    explicit Cloud(std::string place);
    // The one of this game: where the app was told that players meet, or else in a file beside its saves.
    static std::shared_ptr<Cloud> OfGame();

    // See CloudStore::Answer. It takes as long as it takes, so only work on other threads may ask.
    CloudAnswer Ask(const std::string& subject, const std::string& question);
    // The player closes the game: whoever waits for an answer gives up soon.
    void Hurry() { isHurrying = true; }

private:
    CloudAnswer AskServer(const std::string& subject, const std::string& question) const;
    CloudAnswer AskFile(const std::string& subject, const std::string& question);

    const std::string place;
    const bool isServer;
    std::atomic<bool> isHurrying = false;
    std::mutex opening;
    std::unique_ptr<CloudStore> store;  // once the first one has asked
};
