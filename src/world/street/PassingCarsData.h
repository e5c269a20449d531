#pragma once

#include <vector>

#include "engine/data/Asset.h"
#include "engine/data/Template.h"
#include "foundation/numbers/MinMax.h"

class OhittavaAutoToiminta;
class RahaAuto;

// The car that throws money about. Times are in seconds.
struct MoneyCarData {
    Template<RahaAuto> carObject;
    MinMax spawnInterval;  // from one to the next
    MinMax throwInterval;  // between two throws
    float throwMoneyBagProbability = 0.1f, throwDiamondProbability = 0.01f;
    FIELDS(carObject, spawnInterval, throwInterval, throwMoneyBagProbability, throwDiamondProbability)
};

// What drives through the street.
struct PassingCarsData {
    float interval = 30;  // seconds from one car to the next,
    float variance = 0;   // give or take this share
    std::vector<Template<OhittavaAutoToiminta>> passingCars;
    Asset<MoneyCarData> moneyCarData;
    FIELDS(interval, variance, passingCars, moneyCarData)
};
