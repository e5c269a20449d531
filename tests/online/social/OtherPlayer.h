#pragma once

#include <stdexcept>
#include <string>

#include "engine/data/DataNode.h"
#include "online/cloud/CloudStore.h"

// Somebody else who digs, as far as the player's game can tell: he is in the same cloud, and does what a test wants.
class OtherPlayer {
public:
    // Two with the same friend code can't be.
    OtherPlayer(CloudStore& store, const std::string& name, const std::string& givenCode)
        : code(givenCode), store(store) {
        const DataNode entry = Ask("account", {{"name", givenCode}, {"password", "password of " + givenCode}});
        id = entry.Get("user").Text();
        token = entry.Get("token").Text();
        Ask("join", {{"friend_code", code}, {"username", name}, {"max_planet", 3}});
    }

    DataNode Ask(const std::string& subject, DataNode::Members question = {}) const {
        if (!token.empty()) question.emplace_back("token", token);
        const CloudAnswer answer = store.Answer(subject, DataNode(question).ToJson());
        if (!answer.Ok()) throw std::runtime_error(subject + ": " + answer.body);
        return DataNode::Parse(answer.body);
    }
    // Whatever is done with somebody: "ask", "accept", "unfriend", "send" …
    void Do(const std::string& subject, const std::string& other) const { Ask(subject, {{"id", other}}); }
    void Wear(const std::string& category, const std::string& item) const {
        Ask("profile", {{"look", DataNode::Members{{category, item}}}});
    }

    std::string id;
    const std::string code;

private:
    CloudStore& store;
    std::string token;
};
