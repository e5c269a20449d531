#pragma once

#include "engine/data/Enum.h"
#include "progression/ProgressPoint.h"

// The features whose locked buttons tell where they open.
ENUM(UnlockPoint, Shop, SkinsShop, Cards, Map, GameEvents)

// How far the player must have come for each part of the game.
struct UnlockPoints {
    // -- the mine --
    ProgressPoint mineshaft;          // the pit, and the cards with it
    ProgressPoint map;                // and with it, the mine begins to freeze
    ProgressPoint firstArtifact;      // it is the next ore
    ProgressPoint monenOrenSysteemi;  // strong hits mine several ores
    ProgressPoint kaivoskauppaMultibuy, multibuyTutorial, liekkikauppaMultibuy;  // buying several upgrades at once
    ProgressPoint epicUpgradeTutorial;
    ProgressPoint skillTree, autobuyButton, galaxyBrainUpgrades;
    // -- the street --
    ProgressPoint passerbyThrow;  // people throw coins
    ProgressPoint powerupBalloons, firstOrder, rahaauto;
    ProgressPoint parkingLot;  // and the car minigame there
    ProgressPoint officeView, officeRepair;
    int consultantUnlockTier = 6;  // the level that the building over the mine must have reached
    // -- windows and buttons --
    ProgressPoint shop, epicChestTutorial, achievementsJaOrebook, skinCustomization, socialRewardNotification;
    ProgressPoint adBoostNappi, adBoostTutorial, timewarpTutorial;
    ProgressPoint vipPass, gameEvents, gameEventsButton, fortuneWheel;
    ProgressPoint ensimmainenOffer, galaxyBrainOffer, endlessOffers;

    FIELDS(mineshaft, map, firstArtifact, monenOrenSysteemi, kaivoskauppaMultibuy, multibuyTutorial,
           liekkikauppaMultibuy, epicUpgradeTutorial, skillTree, autobuyButton, galaxyBrainUpgrades, passerbyThrow,
           powerupBalloons, firstOrder, rahaauto, parkingLot, officeView, officeRepair, consultantUnlockTier, shop,
           epicChestTutorial, achievementsJaOrebook, skinCustomization, socialRewardNotification, adBoostNappi,
           adBoostTutorial, timewarpTutorial, vipPass, gameEvents, gameEventsButton, fortuneWheel, ensimmainenOffer,
           galaxyBrainOffer, endlessOffers)

    ProgressPoint GetProgressPoint(UnlockPoint unlockpoint) const;
};
