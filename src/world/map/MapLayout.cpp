#include "world/map/MapLayout.h"

#include <algorithm>
#include <numeric>

#include "engine/app/Log.h"
#include "engine/numbers/Random.h"
#include "world/industries/KarttaObjAliakset.h"
#include "world/map/ReserveObject.h"

namespace {

std::unique_ptr<KarttaObjekti> MakeObject(KarttaObjTyyppi tyyppi) {
    return std::make_unique<KarttaObjekti>(tyyppi, Vector2{1, 1});
}

// As wide as the things of its industry are.
std::unique_ptr<KarttaObjekti> MakeVehicle(KarttaObjTyyppi tyyppi) {
    const float leveys = KarttaObjAliakset::Instance().HaeKategoria(static_cast<int>(tyyppi)).kokoX;
    return std::make_unique<KarttaObjekti>(tyyppi, Vector2{leveys, 1});
}

// How many ships or aircraft are ever seen: two kinds, each with one more a level until its next milestone.
int MostOnTheWay() {
    const auto& milestones = KarttaObjAliakset::Instance().milestoneRewards;
    int most = 0;
    for (std::size_t i = 1; i < milestones.size(); ++i) {
        most = std::max(most, milestones[i].vaadittuLevel - milestones[i - 1].vaadittuLevel);
    }
    return 2 * most;
}

}  // namespace

// -- islands --

void MapLayout::LisaaSaari(const Grid<int>& saari, Vector2RealInt paikka) {
    saaret.emplace_back(saari, paikka);
    kokonaisMaaAla += saaret.back().Koko();
    for (int y = 0; y < saari.Height(); ++y) {
        for (int x = 0; x < saari.Width(); ++x) {
            // Continents reach into each other's bays.
            if (saari.At(x, y) != 0) tile.At(paikka.x + x, paikka.y + y) = saari.At(x, y);
        }
    }
}

bool MapLayout::LisaaSaariSatunnaiseenPaikkaan(const Grid<int>& saari) {
    const int oikea = tile.Width() - saari.Width(), yla = tile.Height() - saari.Height();
    if (oikea <= 0 || yla <= 0) return false;
    for (int triesLeft = 50; triesLeft > 0; --triesLeft) {
        const int x = Random::Range(0, oikea);
        const Vector2RealInt paikka{x, Random::Range(0, yla)};
        if (!OnkoTilaa(saari, paikka)) continue;
        LisaaSaari(saari, paikka);
        return true;
    }
    Log::Info("Ei loytynyt yhtakaan paikkaa saarelle!");
    return false;
}

// Beyond each shore there is at least one tile of open sea; islands meet only where both have corners.
bool MapLayout::OnkoTilaa(const Grid<int>& saari, Vector2RealInt paikka) const {
    auto isSea = [&](int x, int y) {
        return tile.Contains(paikka.x + x, paikka.y + y) && tile.At(paikka.x + x, paikka.y + y) == 0;
    };
    for (int y = 0; y < saari.Height(); ++y) {
        for (int x = 0; x < saari.Width(); ++x) {
            const PalaPaikka pala = SaariUtils::ToPalapaikka(saari.At(x, y));
            if (!isSea(x, y) || (pala == PalaPaikka::ylareuna && !isSea(x, y + 1)) ||
                (pala == PalaPaikka::alareuna && !isSea(x, y - 1)) ||
                (pala == PalaPaikka::sivuLeft && !isSea(x - 1, y)) ||
                (pala == PalaPaikka::sivuRight && !isSea(x + 1, y)))
                return false;
        }
    }
    return true;
}

void MapLayout::LisaaMaanosat() {
    const Maapallosetup& maapallo = Maapallosetup::Maapallo();
    const auto& maanosat = maapallo.maanosienData->data;
    for (std::size_t i = 0; i < std::min(maanosat.size(), maapallo.maanosienKoord.size()); ++i) {
        LisaaSaari(maanosat[i].data, maapallo.maanosienKoord[i]);
    }
}

void MapLayout::ArvoSaaret(int maksimiMaaAla) {
    int failuresLeft = 101;
    while (kokonaisMaaAla < maksimiMaaAla && failuresLeft > 0) {
        if (!LisaaSaariSatunnaiseenPaikkaan(SaarienData::Saaret().HaeSatunnainenSaari().data)) --failuresLeft;
    }
    if (failuresLeft == 0) Log::Warning("Ei loydetty tarpeeksi paikkoja halutulle kokonaisMaaAlalle!");
    // The first one gets the office, and the next ones reserves.
    std::ranges::stable_sort(saaret, std::greater(), &Saari::Koko);
}

// -- what stands on land --

bool MapLayout::AsetaRandomPaikkaan(std::unique_ptr<KarttaObjekti> uusiMaaObj, int iteroinnit) {
    std::vector<int> tyhjimmat(saaret.size());
    std::iota(tyhjimmat.begin(), tyhjimmat.end(), 0);
    std::ranges::stable_sort(tyhjimmat, {}, [&](int i) { return saaret[i].Tayttosuhde(); });
    for (int i : tyhjimmat) {
        if (!saaret[i].ArvoPaikka(*uusiMaaObj, iteroinnit)) continue;
        saaret[i].Aseta(std::move(uusiMaaObj));
        return true;
    }
    return false;
}

void MapLayout::ArvoErikoisobjektit(int kategorioita) {
    AsetaRandomPaikkaan(MakeObject(KarttaObjTyyppi::ToimistoKarttaObjekti), 50);
    for (int i = 0; i < kategorioita; ++i) AsetaRandomPaikkaan(std::make_unique<ReserveObject>(i), 100);
}

void MapLayout::ArvoRakennukset(float maaAlaPerRakennus, int kategorioita) {
    const KarttaObjTyyppi kinds[] = {KarttaObjTyyppi::Rakennus, KarttaObjTyyppi::TehdasRakennus,
                                     KarttaObjTyyppi::IsoRakennus};
    const int kindCount = kategorioita < 6 ? 1 : kategorioita <= 7 ? 2 : 3;
    const int maara = static_cast<int>(kokonaisMaaAla / maaAlaPerRakennus);
    int placed = 0;
    for (int c = 0; c < maara; ++c) {
        if (AsetaRandomPaikkaan(MakeObject(kinds[c % kindCount]), 50)) {
            ++placed;
        } else {
            Log::Info("Ei loytynyt paikkaa maaobjektille");
        }
    }
    Log::Info("Rakennuksia: {} / {}", placed, maara);
}

void MapLayout::ArvoAutotJaElaimet(int kategorioita) {
    const KarttaObjTyyppi kinds[] = {KarttaObjTyyppi::Auto, KarttaObjTyyppi::Elain, KarttaObjTyyppi::IsoAuto};
    const int kindCount = kategorioita > 6 ? 3 : 2;
    int c = 0;
    while (AsetaRandomPaikkaan(MakeVehicle(kinds[c % kindCount]), 200)) ++c;
    Log::Info("Autoja ja elaimia: {}", c);
}

// -- sea and sky --

void MapLayout::ArvoLaivat(int kategorioita) {
    for (int c = 0; c < MostOnTheWay(); ++c) {
        auto laiva = MakeVehicle(c % 2 == 1 && kategorioita > 8 ? KarttaObjTyyppi::IsoLaiva : KarttaObjTyyppi::Laiva);
        if (!meri.ArvoPaikka(*laiva, 200, tile)) return;
        meri.objektit.push_back(std::move(laiva));
    }
}

void MapLayout::ArvoLentokoneet(int kategorioita) {
    for (int c = 0; c < MostOnTheWay(); ++c) {
        auto kone =
            MakeVehicle(c % 2 == 1 && kategorioita > 9 ? KarttaObjTyyppi::IsoLentokone : KarttaObjTyyppi::Lentokone);
        if (!ilmatila.ArvoPaikka(*kone, tile)) return;
        ilmatila.objektit.push_back(std::move(kone));
    }
}

std::vector<KarttaObjekti*> MapLayout::AllMapObjects() const {
    std::vector<KarttaObjekti*> all;
    auto add = [&](const auto& objects) {
        for (const auto& object : objects) all.push_back(object.get());
    };
    for (const Saari& saari : saaret) add(saari.maaObjektit);
    add(meri.objektit);
    add(ilmatila.objektit);
    return all;
}

// -- growth --

std::vector<const Saari*> MapLayout::SaaretPaakaupungista() const {
    auto hasOffice = [](const Saari& saari) {
        return std::ranges::any_of(saari.maaObjektit, [](const auto& object) {
            return object->tyyppi == KarttaObjTyyppi::ToimistoKarttaObjekti;
        });
    };
    auto middle = [](const Saari& saari) {
        return Vector2{saari.bottomLeftPos.x + saari.data.Width() / 2.0f,
                       saari.bottomLeftPos.y + saari.data.Height() / 2.0f};
    };
    std::vector<const Saari*> order;
    for (const Saari& saari : saaret) order.push_back(&saari);
    auto capital = std::ranges::find_if(saaret, hasOffice);
    if (capital == saaret.end()) return order;
    std::ranges::stable_sort(order, {},
                             [&](const Saari* saari) { return (middle(*saari) - middle(*capital)).Length(); });
    return order;
}

std::map<KarttaObjTyyppi, std::vector<KarttaObjekti*>> MapLayout::Kasvujarjestys() const {
    std::vector<std::pair<int, KarttaObjekti*>> land;
    int town = 0;
    for (const Saari* saari : SaaretPaakaupungista()) {
        std::vector<KarttaObjekti*> objects;
        for (const auto& object : saari->maaObjektit) objects.push_back(object.get());
        std::ranges::stable_sort(objects, {}, [&](const KarttaObjekti* object) {
            return saari->EtaisyysKeskustasta(object->bottomLeftPos);
        });
        ++town;
        std::map<KarttaObjTyyppi, int> built;
        for (KarttaObjekti* object : objects) land.emplace_back(town * ++built[object->tyyppi], object);
    }
    std::ranges::stable_sort(land, {}, &std::pair<int, KarttaObjekti*>::first);

    std::map<KarttaObjTyyppi, std::vector<KarttaObjekti*>> order;
    for (auto [place, object] : land) order[object->tyyppi].push_back(object);
    for (const auto& ship : meri.objektit) order[ship->tyyppi].push_back(ship.get());
    for (const auto& aircraft : ilmatila.objektit) order[aircraft->tyyppi].push_back(aircraft.get());
    return order;
}
