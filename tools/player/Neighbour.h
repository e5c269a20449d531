#pragma once

#include <string>

#include "engine/data/DataNode.h"

// Somebody whom the player knows, and who digs too: he is in the same cloud, wears something, and comes to see him.
class Neighbour {
public:
    // Of each player another one.
    explicit Neighbour(int number);

    // What a good friend does whenever he looks at his game: he asks the player to be one, or sends him his consultant.
    void Greet(const std::string& player);

private:
    static constexpr const char* password = "whoever lives next door";
    // Nothing, if the cloud refuses.
    static DataNode Ask(const std::string& subject, DataNode::Members question);

    DataNode account;
};
