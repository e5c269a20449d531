#pragma once

#include <memory>
#include <optional>
#include <string>

#include "engine/routines/Task.h"

class CloudAccount;

// By which name and password the town's game service knows the player. It belongs to the device, not to his save, and
// each server has one of its own.
struct ServiceAccount {
    std::string name;      // as others read it; nobody reads one that was made up
    std::string password;  // never the one that the player has typed, but what follows from it

    // None before the first time, and after he has signed out.
    static std::optional<ServiceAccount> Load(const std::string& server);
    void Save(const std::string& server) const;
    static void Forget(const std::string& server);

    // For a cloud that only this machine has.
    static ServiceAccount MakeUp();
    // Takes a while, on purpose: so does guessing.
    static Task<ServiceAccount> FromPlayer(std::string name, std::string typedPassword);

    // With the account that there is, or else with a new one, if he may be new. Gives the cloud's status: 403 if
    // somebody else has the name, 404 if nobody has it yet, 400 if nobody may have it, for others couldn't read it, and
    // 429 after too many wrong passwords.
    Task<int> Enter(std::shared_ptr<CloudAccount> cloud, bool mayBeNew = true) const;
};
