#include "world/map/Maapallosetup.h"

namespace {
const DataFile<Maapallosetup> firstPlanet("map/first-planet");
}

const Maapallosetup& Maapallosetup::Maapallo() {
    return *firstPlanet;
}
