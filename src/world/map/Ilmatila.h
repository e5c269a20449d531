#pragma once

#include <memory>
#include <vector>

#include "foundation/lists/Grid.h"
#include "world/map/KarttaObjekti.h"

// The sky over a planet's map, with the ways of its aircraft.
class Ilmatila {
public:
    std::vector<std::unique_ptr<KarttaObjekti>> objektit;

    // Looks for a way that crosses no other. False if there is no room for one.
    bool ArvoPaikka(KarttaObjekti& m, const Grid<int>& tile) const;
};
