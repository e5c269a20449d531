#pragma once

#include <optional>
#include <vector>

#include "core/save/ISaveFile.h"
#include "engine/numbers/BigDouble.h"
#include "world/map/Maapallosetup.h"

class MapLayout;

// The files of a planet's map. "kartta2" has its layout, and "KarttaMuuttuvatYlim" how far its reserves have come.

struct Vector2Double {
    double x = 0, y = 0;
    FIELDS(x, y)
};

struct GeneroituObjekti {
    int tyyppi = 0;  // as KarttaObjTyyppi
    int generaatio = 0;
    Vector2Double bottomLeftPos, mitat;
    FIELDS(tyyppi, generaatio, bottomLeftPos, mitat)
};

struct GeneroituVIPObjekti : GeneroituObjekti {
    using FieldsBase = GeneroituObjekti;

    int kategoria = 0;
    FIELDS(kategoria)
};

struct GeneroituKoriste {
    Vector2Double bottomLeftPos;
    int tyyppiInd = 0;
    FIELDS(bottomLeftPos, tyyppiInd)
};

struct GeneroituSaariData {
    std::vector<int> maapalat;  // row by row, from the lowest
    Vector2RealInt dimensiot, bottomLeftPos;
    std::vector<GeneroituObjekti> maaObjektit;
    std::vector<GeneroituKoriste> maaKoristeet;
    std::vector<GeneroituVIPObjekti> vipobjektit;
    FIELDS(maapalat, dimensiot, bottomLeftPos, maaObjektit, maaKoristeet, vipobjektit)
};

struct GeneroituData {
    Vector2RealInt kartanDimensiot;
    int tilesetInd = 0;
    std::vector<GeneroituSaariData> saaret;
    std::vector<GeneroituObjekti> meriObjt, lentavatObjt;
    FIELDS(kartanDimensiot, tilesetInd, saaret, meriObjt, lentavatObjt)

    GeneroituData() = default;
    explicit GeneroituData(const MapLayout& map);
    // Whether a map can be drawn from it. Events have none but the sky.
    bool Validoi(bool isEvent) const;
    // Only for what is valid. Objects that no map knows are left out.
    MapLayout ToLayout() const;
};

struct MapVipobjektiMuuttuva {
    int kategoria = 0;
    int tila = 0;  // as ReserveState
    double aikaaJaljella = 0;
    BigDouble reward;
    int rewardType = 0;  // as RewardType
    FIELDS(kategoria, tila, aikaaJaljella, reward, rewardType)
};

class MapMuuttuvatYlimaaraisetData : public ISaveFile {
public:
    std::vector<MapVipobjektiMuuttuva> vipobjektiData;

    FIELDS(vipobjektiData)
    RECORD(MapMuuttuvatYlimaaraisetData, ISaveFile)
};
