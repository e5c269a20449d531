#pragma once

#include "engine/data/Enum.h"

// The skills that power points buy, ten numbers for each power-up that they improve.
ENUM(SkillType, TapFrenzyMultiplier = 10, TapFrenzyDynamiteChance, TapFrenzyDroneMultiplier, TapFrenzyDestroyBlockHP,
     TapFrenzyMultiplierII, TapFrenzyFlamesChance, DividendDiscoSpeedIncrease = 20, DividendCoinValueMultiplier,
     DividendDiamondBoost, DividendDiamondBoost2, DividendDiscoSpeedIncreaseII, DividendDiscoCoinMagnet,
     MinerManiaMultiplier = 30, MinerManiaProfitMultiplier, MinerManiaMultiplierII, MinerManiaObsidianDmgMultiplier,
     HolyMineralsMultiplier = 40, HolyMineralsCoinShower, HolyMineralsMultiplierII, HolyMineralsPasserByCoins,
     HolyMineralsArtifactIncrease, SaleMultiplier = 50, SaleMultiplierII, SaleDecreaseBlockHP, SaleMultiplierIII = 54,
     SaleReserveBoost, AutoTapTapsPerS = 60, AutoTapGetCoinsTN, AutoTapExtraTapper, AutoTapTapPerSII,
     AutoTapDamageBoost, AutoTapCartBoost, AutoTapExtraCoins, AutoTapExtraCoinsAmount, RainbowBalloon = 100)
