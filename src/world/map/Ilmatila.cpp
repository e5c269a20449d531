#include "world/map/Ilmatila.h"

#include <algorithm>

#include "engine/app/Log.h"
#include "engine/numbers/Random.h"

bool Ilmatila::ArvoPaikka(KarttaObjekti& m, const Grid<int>& tile) const {
    for (int triesLeft = 50; triesLeft > 0; --triesLeft) {
        m.mitat.x = Random::Range(8.0f, 25.0f);
        const int y = Random::Range(0, tile.Height());
        m.bottomLeftPos = {Random::Range(-10.0f, tile.Width() - m.mitat.x / 2), static_cast<float>(y)};
        if (std::ranges::none_of(objektit, [&](const auto& other) { return other->Overlaps(m); })) return true;
    }
    Log::Info("Ei loytynyt yhtakaan paikkaa lentavalle objektille!");
    return false;
}
