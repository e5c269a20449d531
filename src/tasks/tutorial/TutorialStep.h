#pragma once

#include "engine/data/Enum.h"

// The tutorial's steps in their order, and the numbers by which saves know them: those never change. What each one says
// and where it points stands in assets/data/tutorial.json. Whoever sees the player do what it asks for completes it:
//
//     TutorialControl::SuoritaNykyinenKohtaJosOllaanSiina(TutorialStep::openMineShop);
ENUM(TutorialStep, none = -1,
     // the first words, and the first ores
     welcome = 0, oldBoss = 1, riches = 2, toTheOre = 3, mineOre = 10, collectCoin = 20, openMineShop = 40,
     buyStrongerTaps = 100, closeMineShop = 105, mineAgain = 120, mineOneMore = 121, openMineShopAgain = 140,
     hireMiner = 141, firstTask = 150,
     // the pit
     walkToPit = 170, enterPit = 171, pitRewards = 172,
     // the map and its industries
     ice = 299, openMap = 300, openIndustries = 310, buyIndustry = 320,
     // one feature each
     adBoost = 400, raiseCard = 500, openExplosives = 700, throwExplosive = 701, timeWarp = 800,
     // the office
     enterOffice = 1000, recruit = 1001, waitForRecruit = 1002, enterOfficeAgain = 1003, chooseContract = 1004,
     startContract = 1005,
     // the shop, and the mine shop's other pages
     giftAhead = 1200, openShop = 1201, takeRareChest = 1210, multibuy = 1400, skillTree = 1500, powerPoints = 1501,
     epicUpgrades = 1600, brains = 2000, brainPage = 2001, brainUpgrades = 2002,
     // in an event
     eventWelcome = 10000)

// Lessons: steps that follow each other at once. Whoever opens what a lesson is about asks for it.
ENUM(TutorialGroup, firstWords, firstOres, firstMiner, firstTask, pit, map, adBoost, cards, explosives, timeWarp,
     office, rareChest, multibuy, skillTrees, epicUpgrades, brains, event)
