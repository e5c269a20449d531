#pragma once

// The tutorial's steps, by the numbers that saves know them by and that put them in order. What each one says and where
// it points stands in assets/data/tutorial.json; whoever sees the player do what it asks for completes it:
//
//     TutorialControl::SuoritaNykyinenKohtaJosOllaanSiina(TutorialStep::openMineShop);
struct TutorialStep {
    // -- the first words, and the first ores --
    static constexpr float welcome = 0, oldBoss = 0.01f, riches = 0.02f, toTheOre = 0.03f;
    static constexpr float mineOre = 0.1f, collectCoin = 0.2f;
    static constexpr float openMineShop = 0.4f, buyStrongerTaps = 1, closeMineShop = 1.05f;
    static constexpr float mineAgain = 1.2f, mineOneMore = 1.21f;
    static constexpr float openMineShopAgain = 1.4f, hireMiner = 1.41f, firstTask = 1.5f;
    // -- the pit --
    static constexpr float walkToPit = 1.7f, enterPit = 1.71f, pitRewards = 1.72f;
    // -- the map and its industries --
    static constexpr float ice = 2.99f, openMap = 3, openIndustries = 3.1f, buyIndustry = 3.2f;
    // -- one feature each --
    static constexpr float adBoost = 4, raiseCard = 5;
    static constexpr float openExplosives = 7, throwExplosive = 7.01f;
    static constexpr float timeWarp = 8;
    static constexpr float enterOffice = 10, recruit = 10.01f, waitForRecruit = 10.02f;
    static constexpr float enterOfficeAgain = 10.03f, chooseContract = 10.04f, startContract = 10.05f;
    static constexpr float giftAhead = 12, openShop = 12.01f, takeRareChest = 12.1f;
    static constexpr float multibuy = 14, skillTree = 15, powerPoints = 15.01f, epicUpgrades = 16;
    static constexpr float brains = 20, brainPage = 20.01f, brainUpgrades = 20.02f;
    // -- in an event --
    static constexpr float eventWelcome = 100;
};
