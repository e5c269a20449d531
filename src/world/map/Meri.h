#pragma once

#include <memory>
#include <vector>

#include "foundation/lists/Grid.h"
#include "world/map/KarttaObjekti.h"

// The sea of a planet's map, with the ways of its ships. Each sails to and fro between two shores, or the ways of
// others.
class Meri {
public:
    std::vector<std::unique_ptr<KarttaObjekti>> objektit;

    // Looks for a way that is worth sailing. False if that many tries found none.
    bool ArvoPaikka(KarttaObjekti& m, int iteraatiot, const Grid<int>& tile) const;

private:
    void AsetaLiikkumavara(KarttaObjekti& m, const Grid<int>& tile) const;
};
