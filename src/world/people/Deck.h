#pragma once

#include <string>
#include <vector>

// Deals faces, jokes and the like, so that none comes again before all others have.
class Deck {
public:
    // The place of the next one in a list of that many. With a save key it goes on where the last visit ended.
    int Deal(int count, const std::string& saveKey = "");

private:
    std::vector<int> places;  // the one that came last at the end
    int left = 0;             // of them haven't come in this round: the first ones
};
