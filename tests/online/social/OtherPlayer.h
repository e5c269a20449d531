#pragma once

#include <functional>
#include <stdexcept>
#include <string>

#include "engine/data/DataNode.h"
#include "online/cloud/CloudStore.h"

// Somebody else who digs, as far as the cloud and the player's game can tell: he is in the same cloud, and does what a
// test, a measurement or the player made of code wants.
class OtherPlayer {
public:
    // How he reaches the cloud: what he asks about, and the question.
    using Way = std::function<CloudAnswer(const std::string& subject, const std::string& json)>;

    // By his friend code he is known again. Throws if the cloud refuses.
    OtherPlayer(Way way, const std::string& name, const std::string& code) : code(code), way(std::move(way)) {
        const DataNode::Members credentials{{"name", code}, {"password", "0f8fad5b-d9cb-469f-a165-70867728950e"}};
        CloudAnswer entered = Try("account", credentials);
        constexpr int nameTaken = 409;
        if (entered.status == nameTaken) entered = Try("signin", credentials);
        const DataNode account = Read("account", entered);
        id = account.Get("user").Text();
        token = account.Get("token").Text();
        Ask("join", {{"friend_code", code}, {"username", name}, {"max_planet", 3}});
    }
    OtherPlayer(CloudStore& store, const std::string& name, const std::string& code)
        : OtherPlayer([&store](const auto& subject, const auto& json) { return store.Answer(subject, json); }, name,
                      code) {}

    // Throws if the cloud refuses.
    DataNode Ask(const std::string& subject, DataNode::Members question = {}) const {
        return Read(subject, Try(subject, std::move(question)));
    }
    // Whatever is done with somebody: "ask", "accept", "unfriend", "send" …
    void Do(const std::string& subject, const std::string& other) const { Ask(subject, {{"id", other}}); }
    void Wear(const std::string& category, const std::string& item) const {
        Ask("profile", {{"look", DataNode::Members{{category, item}}}});
    }
    // What a good friend does whenever he looks at his game: he asks the player to be one, or sends him his consultant.
    void Greet(const std::string& player) const {
        for (const char* what : {"ask", "send"}) Try(what, {{"id", player}});
    }

    std::string id;
    const std::string code;

private:
    CloudAnswer Try(const std::string& subject, DataNode::Members question) const {
        if (!token.empty()) question.emplace_back("token", token);
        return way(subject, DataNode(std::move(question)).ToJson());
    }
    static DataNode Read(const std::string& subject, const CloudAnswer& answer) {
        if (!answer.Ok()) throw std::runtime_error(subject + ": " + answer.body);
        return DataNode::Parse(answer.body);
    }

    const Way way;
    std::string token;
};
