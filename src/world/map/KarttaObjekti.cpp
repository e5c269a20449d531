#include "world/map/KarttaObjekti.h"

bool KarttaObjekti::IsMeriObjekti() const {
    return tyyppi == KarttaObjTyyppi::Laiva || tyyppi == KarttaObjTyyppi::IsoLaiva;
}

bool KarttaObjekti::IsLentavaObjekti() const {
    return tyyppi == KarttaObjTyyppi::Lentokone || tyyppi == KarttaObjTyyppi::IsoLentokone;
}

bool KarttaObjekti::IsLiikkuva() const {
    return IsMeriObjekti() || IsLentavaObjekti() || IsAuto() || tyyppi == KarttaObjTyyppi::Elain;
}

Box KarttaObjekti::Alue() const {
    const float vasen = bottomLeftPos.x - (IsLiikkuva() ? 0.5f : mitat.x / 2);
    return {{vasen, bottomLeftPos.y - mitat.y}, {vasen + mitat.x, bottomLeftPos.y}};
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
