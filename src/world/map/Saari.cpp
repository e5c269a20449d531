#include "world/map/Saari.h"

#include <algorithm>
#include <cmath>
#include <optional>

#include "engine/app/Log.h"
#include "engine/numbers/Random.h"
#include "foundation/lists/RandomPicks.h"
#include "world/map/MapTileset.h"

Box KarttaObjektiKoriste::Alue() const {
    const Vector2 alku = bottomLeftPos + Vector2{0, mitat.y};
    return {alku, alku + mitat};
}

Saari::Saari(Grid<int> data, Vector2RealInt bottomLeftPos)
    : data(std::move(data)), bottomLeftPos(bottomLeftPos), koko(SaariUtils::SaarenKoko(this->data)) {}

void Saari::Aseta(std::unique_ptr<KarttaObjekti> maaObj) {
    varattu += maaObj->mitat.x * maaObj->mitat.y;
    maaObjektit.push_back(std::move(maaObj));
}

PalaPaikka Saari::Pala(float x, float y) const {
    const int column = static_cast<int>(x), row = static_cast<int>(y);
    return data.Contains(column, row) ? SaariUtils::ToPalapaikka(data.At(column, row)) : PalaPaikka::tyhja;
}

// -- objects --

bool Saari::ArvoPaikka(KarttaObjekti& m, int iteraatiot) const {
    const float oikea = data.Width() - m.mitat.x;
    if (oikea < 0.5f) return false;
    // Towns grow from their middle, so it takes the nearest of some places.
    int vaihtoehtoja = 5;
    std::optional<Vector2> paras;
    for (; iteraatiot > 0 && vaihtoehtoja > 0; --iteraatiot) {
        const int y = Random::Range(0, data.Height());
        m.bottomLeftPos = {Random::Range(0.5f, oikea), static_cast<float>(y)};
        if (!m.IsLiikkuva()) m.bottomLeftPos.x = std::round(m.bottomLeftPos.x);
        if (!OnkoOmallaPaikalla(m) || !OnkoRajojenSisalla(m) || !OnkoMaalla(m) || !OnkoTilaa(m)) continue;
        if (!paras || EtaisyysKeskustasta(m.bottomLeftPos) < EtaisyysKeskustasta(*paras)) paras = m.bottomLeftPos;
        --vaihtoehtoja;
    }
    if (!paras) return false;
    m.bottomLeftPos = *paras;
    if (m.IsLiikkuva()) AsetaLiikkumavara(m);
    return true;
}

float Saari::EtaisyysKeskustasta(Vector2 paikka) const {
    const Vector2 keskusta =
        maaObjektit.empty() ? Vector2{data.Width() / 2.0f, data.Height() / 2.0f} : maaObjektit.front()->bottomLeftPos;
    return (paikka - keskusta).Length();
}

// Towns are built in rows: houses, a street before them, and the gardens of the next houses. None stands on the main
// street, which crosses all of them.
bool Saari::OnkoOmallaPaikalla(const KarttaObjekti& m) const {
    const int rivi = static_cast<int>(m.bottomLeftPos.y) % 3;
    if (m.IsAuto()) return rivi == 2;
    if (m.IsLiikkuva()) return rivi != 2;
    return m.mitat.y > 1 || (rivi == 0 && (maaObjektit.empty() || m.bottomLeftPos.x != Paakatu()));
}

float Saari::Paakatu() const {
    const KarttaObjekti& keskusta = *maaObjektit.front();
    return std::round(keskusta.bottomLeftPos.x + keskusta.mitat.x / 2 + 0.5f);
}

bool Saari::OnkoTilaa(const KarttaObjekti& m) const {
    return std::ranges::none_of(maaObjektit, [&](const auto& other) { return other->Overlaps(m); });
}

// A tile at the side is half beach.
bool Saari::OnkoRakennusmaata(float x, float y) const {
    const PalaPaikka pala = Pala(x, y);
    return SaariUtils::OnkoMaaAlaa(pala) && pala != PalaPaikka::sivuLeft && pala != PalaPaikka::sivuRight;
}

bool Saari::OnkoRajojenSisalla(const KarttaObjekti& m) const {
    const Vector2 p = m.bottomLeftPos;
    return p.x + m.mitat.x < data.Width() && p.x + 1 - m.mitat.x >= 0 && OnkoRakennusmaata(std::floor(p.x), p.y) &&
           OnkoRakennusmaata(std::ceil(p.x), p.y);
}

// Nothing large stands with one foot in the sea.
bool Saari::OnkoMaalla(const KarttaObjekti& m) const {
    if (m.mitat.y <= 1) return true;
    const Box alue = m.Alue();
    for (float y = std::floor(alue.min.y + 1.5f); y <= alue.max.y; ++y) {
        for (float x = std::round(alue.min.x); x <= std::round(alue.max.x); ++x) {
            if (!SaariUtils::OnkoMaaAlaa(Pala(x, y))) return false;
        }
    }
    return true;
}

// It goes along its row, from where it was put towards the next obstacle on either side, but not too far from home.
void Saari::AsetaLiikkumavara(KarttaObjekti& m) const {
    constexpr float askel = 0.05f;
    KarttaObjekti probe(m.tyyppi, m.mitat);
    const std::vector<Box> esteet = m.OnRow(maaObjektit);
    auto isLand = [&](float x) {
        probe.bottomLeftPos = {x, m.bottomLeftPos.y};
        return OnkoRajojenSisalla(probe);
    };
    auto isFree = [&](float x) {
        return isLand(x) && std::ranges::none_of(esteet, [&](const Box& este) { return este.Overlaps(probe.Alue()); });
    };
    constexpr float matka = 1.5f;
    const float koti = m.bottomLeftPos.x;
    float alku = koti, loppu = koti;
    for (float x = koti; x > std::max(0.5f, koti - matka) && isFree(x); x -= askel) alku = x;
    const float oikea = std::min(data.Width() - 1.0f, koti + matka);
    for (float x = koti; x < oikea && isFree(x) && isLand(x + m.mitat.x); x += askel) loppu = x;
    m.bottomLeftPos.x = alku;
    m.mitat.x += loppu - alku;
}

// -- decorations --

void Saari::ArvoKoristeet(const MapTileset& tileset) {
    if (koko == 0 || tileset.karttakoristeet.empty()) return;
    float taytetty = 0;
    while (taytetty / koko < tileset.koristeTiheys) {
        KarttaObjektiKoriste koriste;
        koriste.tyyppiInd = GetRandomIndex(tileset.karttakoristeet);
        koriste.mitat = tileset.karttakoristeet[koriste.tyyppiInd].mitat;
        if (!ArvoPaikka(koriste)) return;
        taytetty += koriste.mitat.x * koriste.mitat.y;
        maaObjektiKoristeet.push_back(koriste);
    }
}

bool Saari::ArvoPaikka(KarttaObjektiKoriste& koriste) const {
    const float oikea = data.Width() - koriste.mitat.x;
    if (oikea < 0.5f) return false;
    for (int triesLeft = 30; triesLeft > 0; --triesLeft) {
        const float y = Random::Range(0.0f, static_cast<float>(data.Height()));
        koriste.bottomLeftPos = {Random::Range(0.5f, oikea), y};
        const Box alue = koriste.Alue();
        auto overlaps = [&](const KarttaObjektiKoriste& other) { return other.Alue().Overlaps(alue); };
        if (OnkoRajojenSisalla(koriste) && std::ranges::none_of(maaObjektiKoristeet, overlaps)) return true;
    }
    Log::Info("Ei tilaa koristeille saaressa");
    return false;
}

bool Saari::OnkoRajojenSisalla(const KarttaObjektiKoriste& koriste) const {
    // To the nearest tile, halves to the even one.
    auto nearest = [&](float x, float y) { return Pala(std::nearbyint(x), std::nearbyint(y)); };
    const Vector2 alku = koriste.bottomLeftPos, loppu = alku + koriste.mitat;
    if (loppu.x >= data.Width()) return false;
    const PalaPaikka p = nearest(alku.x, alku.y);
    return SaariUtils::OnkoMaaAlaa(p) && SaariUtils::OnkoMaaAlaa(nearest(loppu.x, loppu.y)) &&
           (p != PalaPaikka::alareuna || SaariUtils::OnkoMaaAlaa(nearest(alku.x, alku.y - 0.5f)));
}
