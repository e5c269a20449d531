#include "world/people/Deck.h"

#include "foundation/RandomPicks.h"

int Deck::Deal(int count) {
    if (static_cast<int>(places.size()) != count) {
        places.resize(count);
        SetValues(places, 0, 1);
        Shuffle(places);
    }
    const auto dealt = places.begin() + Random::Range(0, count / 5 + 1);
    std::rotate(dealt, dealt + 1, places.end());
    return places.back();
}
