#include "world/map/Meri.h"

#include <algorithm>
#include <cmath>

#include "engine/app/Log.h"
#include "engine/numbers/Random.h"

bool Meri::ArvoPaikka(KarttaObjekti& m, int iteraatiot, const Grid<int>& tile) const {
    constexpr float lyhinReitti = 4;
    const Vector2 koko = m.mitat;
    const float oikea = tile.Width() - koko.x;
    if (oikea < 0.5f) return false;
    for (; iteraatiot > 0; --iteraatiot) {
        const int y = Random::Range(0, tile.Height());
        m.bottomLeftPos = {Random::Range(0.5f, oikea), static_cast<float>(y)};
        m.mitat = koko;
        AsetaLiikkumavara(m, tile);
        if (m.mitat.x >= lyhinReitti) return true;
    }
    Log::Info("Ei loytynyt yhtakaan paikkaa meriobjektille!");
    return false;
}

void Meri::AsetaLiikkumavara(KarttaObjekti& m, const Grid<int>& tile) const {
    constexpr float askel = 0.1f;
    KarttaObjekti probe(m.tyyppi, {1, m.mitat.y});
    const int row = static_cast<int>(m.bottomLeftPos.y);
    const std::vector<Box> esteet = m.OnRow(objektit);
    auto isFree = [&](float x, float column) {
        probe.bottomLeftPos = {x, m.bottomLeftPos.y};
        const int cell = static_cast<int>(column);
        return tile.Contains(cell, row) && tile.At(cell, row) == 0 &&
               std::ranges::none_of(esteet, [&](const Box& este) { return este.Overlaps(probe.Alue()); });
    };
    const float alku = m.bottomLeftPos.x;
    float a = alku, b = alku;
    for (float x = alku; x > 0.5f && isFree(x, std::floor(x)); x -= askel) a = x;
    for (float x = alku; x < tile.Width() - 1 && isFree(x, std::ceil(x)); x += askel) b = x;
    // Neither bow nor stern runs ashore.
    const float puolikas = m.mitat.x / 2;
    m.bottomLeftPos.x = a + puolikas;
    m.mitat.x = b + 0.1f - puolikas - m.bottomLeftPos.x;
}
