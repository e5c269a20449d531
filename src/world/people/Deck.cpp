#include "world/people/Deck.h"

#include "core/save/SaveS.h"
#include "foundation/lists/RandomPicks.h"

int Deck::Deal(int count, const std::string& saveKey) {
    if (!saveKey.empty()) {
        places = SaveS::GetIntArray(saveKey);
        left = SaveS::GetInt(saveKey + "Left");
    }
    const bool fits = std::ssize(places) == count && left >= 0 && left <= count &&
                      std::ranges::all_of(places, [count](int place) { return place >= 0 && place < count; });
    if (!fits) {
        places.resize(count);
        SetValues(places, 0, 1);
        Shuffle(places);
        left = 0;
    }
    if (left == 0) left = count;
    // Not always in the same order: any of the next few.
    const auto dealt = places.begin() + Random::Range(0, std::min(count / 5 + 1, left));
    std::rotate(dealt, dealt + 1, places.end());
    --left;
    if (!saveKey.empty()) {
        SaveS::SetArray(saveKey, places);
        SaveS::SetKey(saveKey + "Left", left);
    }
    return places.back();
}
