#pragma once

#include <string>

struct Card;

// What the player lacks for a card's next level, and the diamonds that he can have it for. On the last level he lacks
// nothing.
struct CardShortage {
    explicit CardShortage(const Card& card);

    int copies = 0, elixir = 0;
    int diamonds = 0;

    // Whether he wants to buy it.
    std::string Question() const;
    // Says no if he hasn't got the diamonds; he is offered more of them.
    bool Buy(const Card& card) const;
};
