#pragma once

#include <string>
#include <vector>

#include "foundation/numbers/NumberArraySO.h"
#include "mine/data/MineUpgradeData.h"
#include "mine/data/MineUpgradeMilestones.h"
#include "mine/data/MineUpgradeTiers.h"
#include "mine/data/Rajahde.h"
#include "world/camera/KameranAsetukset.h"

// How many upgrades must be bought in all to leave each tier.
struct TiersData {
    struct TierData {
        int requiredUpgradeCount = 0;
        FIELDS(requiredUpgradeCount)
    };
    std::vector<TierData> tierData;
    FIELDS(tierData)

    const TierData& GetTierData(int tier) const;
};

// What the mine shop sells, and who works in the mine.
struct MineShopData {
    std::vector<Rajahde> kaivosBoostit;
    std::vector<PommikauppaMyytavaChest> myytavatRajahdechestit;
    std::vector<PommikauppaMyytavaRajahdesetti> myytavatRajahdesetit;
    std::vector<MineUpgradeData> mineUpgradeData;
    MineUpgradeTiers laterTiers;  // adds those of all other tiers
    std::vector<DiamondUpgradeData> timanttiUpgradet;
    MineUpgradeMilestones globalMilestones;
    TiersData tierData;
    std::vector<AutominerinHahmoSetup> autominerhahmot;
    KameranAsetukset skinPreviewSetup;  // seen from the miner who tries something on
    FloatArraySO cardLevelSpeeds;       // how many times as fast a miner is with his card on each level
    FIELDS(kaivosBoostit, myytavatRajahdechestit, myytavatRajahdesetit, mineUpgradeData, laterTiers, timanttiUpgradet,
           globalMilestones, tierData, autominerhahmot, skinPreviewSetup, cardLevelSpeeds)

    // Adds what the rule for later tiers says, and finds the miners' pictures.
    void Complete();

    // -- upgrades: each has a number among those of its type, and one in the whole list --
    int UpgradeCount(MineUpgradeType upgradeTyyppi) const;
    int UpgradenJarjestysNro(MineUpgradeType upgradeTyyppi, int ind) const;
    std::vector<const MineUpgradeData*> HaeTierinUpgradet(int tier) const;
    std::vector<const MineUpgradeData*> HaeTyypinUpgradet(MineUpgradeType tyyppi) const;
    const MineUpgradeData* HaeKaivosUpgradeIDlla(const std::string& ID) const;
    const DiamondUpgradeData* HaeEpicUpgradeIDlla(const std::string& ID) const;
    // Later tiers sell the same things anew: "Harder taps 2".
    std::string NameOf(const MineUpgradeData& upgrade) const;
    // The first tier that still has something to buy.
    int FirstUnfinishedTier() const;

    // -- miners --
    // A miner's place in the list; -1 if he doesn't work here.
    int HahmoInd(AutominerName miner) const;
    float KorttiLvlNopeus(int korttiLvl) const;
    // Seconds from blow to blow.
    float AutominerInterval(int hahmoInd) const;
    // Nobody strikes more often: he strikes harder.
    static constexpr float SHORTEST_INTERVAL = 1 / 15.0f;

    // -- explosives --
    // -1 if there is none of that rarity.
    int ArvoRajahdeID(Rarity targetRarity) const;
    const Rajahde& HaeRajahdeTiedot(int alatyyppi) const;
    const Rajahde* HaeRajahdeIDlla(int ID) const;
};
