#pragma once

#include <memory>
#include <string>

#include "engine/data/DataNode.h"
#include "engine/routines/Task.h"
#include "online/cloud/CloudStore.h"

class Cloud;

// Somebody's account in the cloud. Once signed in he asks in his own name, and what he asks is done in that order. The
// main thread asks; nothing keeps it waiting.
class CloudAccount {
public:
    explicit CloudAccount(std::shared_ptr<Cloud> cloud);

    // Makes one and enters it, or enters one that is there. Status 409 says that the name is taken, 404 that there is
    // no such account, and 403 that the password is wrong.
    Task<CloudAnswer> Create(const std::string& name, const std::string& password);
    Task<CloudAnswer> SignIn(const std::string& name, const std::string& password);
    void SignOut();
    // By which others know him; empty while he isn't signed in.
    std::string UserID() const;

    // See CloudStore::Answer.
    Task<CloudAnswer> Ask(const std::string& subject, DataNode question = {});

private:
    struct State;
    Task<CloudAnswer> Enter(const std::string& subject, const std::string& name, const std::string& password);

    std::shared_ptr<State> state;  // shared with the work on other threads
};
