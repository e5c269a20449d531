#pragma once

#include <vector>

// Deals faces, jokes and the like, so that none comes again before most others have.
class Deck {
public:
    // The place of the next one in a list of that many.
    int Deal(int count);

private:
    std::vector<int> places;  // the one that came last at the end
};
