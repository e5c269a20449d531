#include "world/map/KarttaObjekti.h"

#include <cmath>

bool KarttaObjekti::IsMeriObjekti() const {
    return tyyppi == KarttaObjTyyppi::Laiva || tyyppi == KarttaObjTyyppi::IsoLaiva;
}

bool KarttaObjekti::IsLentavaObjekti() const {
    return tyyppi == KarttaObjTyyppi::Lentokone || tyyppi == KarttaObjTyyppi::IsoLentokone;
}

bool KarttaObjekti::IsLiikkuva() const {
    return IsMeriObjekti() || IsLentavaObjekti() || IsAuto() || tyyppi == KarttaObjTyyppi::Elain;
}

std::pair<int, int> KarttaObjekti::Reitti() const {
    const float alku = bottomLeftPos.x;
    return {static_cast<int>(std::floor(alku)), static_cast<int>(std::ceil(alku + mitat.x - 0.75f))};
}

Box KarttaObjekti::Alue() const {
    const auto [x, y] = bottomLeftPos;
    // What moves is a unit long, and turns a little short of its way's end.
    if (IsLiikkuva()) return {{x - 0.7f, y - mitat.y}, {x + mitat.x - 0.25f, y}};
    return {{x - mitat.x / 2, y - mitat.y}, {x + mitat.x / 2, y}};
}

std::vector<Box> KarttaObjekti::OnRow(const std::vector<std::unique_ptr<KarttaObjekti>>& others) const {
    const Box own = Alue();
    std::vector<Box> onRow;
    for (const auto& other : others) {
        const Box alue = other->Alue();
        if (alue.min.y < own.max.y && own.min.y < alue.max.y) onRow.push_back(alue);
    }
    return onRow;
}
