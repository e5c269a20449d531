#include "tools/player/Neighbour.h"

#include <fmt/format.h>

#include "online/cloud/Cloud.h"

Neighbour::Neighbour(int number) {
    const std::string name = fmt::format("Neighbour {}", number);
    account = Ask("account", {{"name", name}, {"password", password}});
    if (!account.Find("token")) account = Ask("signin", {{"name", name}, {"password", password}});
    const DataNode token = account.Get("token");
    Ask("join", {{"token", token},
                 {"friend_code", fmt::format("NEXT{:04}", number % 10000)},
                 {"username", "Next Door"},
                 {"max_planet", 5}});
    Ask("profile", {{"token", token}, {"look", DataNode::Members{{"hat", "cone"}, {"shirt", "hawaii"}}}});
}

void Neighbour::Greet(const std::string& player) {
    for (const char* what : {"ask", "send"}) Ask(what, {{"token", account.Get("token")}, {"id", player}});
}

DataNode Neighbour::Ask(const std::string& subject, DataNode::Members question) {
    const CloudAnswer answer = Cloud::OfGame()->Ask(subject, DataNode(std::move(question)).ToJson());
    return answer.Ok() ? DataNode::Parse(answer.body) : DataNode();
}
