#pragma once

#include "engine/objects/Component.h"
#include "mine/KaivosBoostToiminto.h"

struct OreData;

// An ore that an explosive throws out of the mine or lets fall from the sky. Once it lies there it turns into coins, by
// Kaivos::SpawnCoinObj.
class ResurssiWorldBoostObj : public Component {
public:
    void Init(const OreData& r, KaivosBoostToiminto toiminto);

private:
    COMPONENT(ResurssiWorldBoostObj, Component)
};
