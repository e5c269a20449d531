#pragma once

#include <optional>
#include <string>

#include "economy/powerups/PowerupTyyppi.h"
#include "engine/render/Sprite.h"
#include "foundation/texts/FormatType.h"
#include "foundation/texts/LocalizedString.h"
#include "mine/ExpLevelContent.h"
#include "mine/LevelContent.h"
#include "mine/data/AutominerinHahmoSetup.h"

// What an upgrade of the mine improves.
ENUM(MineUpgradeType, minerDamage, tapUpgrade, allMinerDamage, oreValueUpgrade, tapCriticalChance, powerupTimeBonus,
     tapUpgradeMultiplier, notDefined = 1000)
// The same for upgrades that cost diamonds, and last for ever.
ENUM(TimanttiToiminto, blokinArvonnousu, pelinMultiplier, powerupBalloonCoins, videomainosBoost, artifactCoins,
     safeProbability, offlineTime, passersbyCoins, obsidianHeikennys, kaivosKauppaAlennus, karttaKauppaAlennus,
     criticalKerroin, galaxyBrainProfitBoostLisays, galaxyBrainResetBonus)

// How an upgrade looks in the mine shop.
struct MineUpgradeTypeBaseData {
    Asset<Sprite> kuva;
    LocalizedString nimi, description;
    std::string loppuliite;  // after the value: "/s"
    FormatType muotoilu = FormatType::Number;
    FIELDS(kuva, nimi, description, loppuliite, muotoilu)
};

// What an upgrade for coins does. Many upgrades of several tiers may do the same.
struct MineUpgradeTypeData : MineUpgradeTypeBaseData {
    using FieldsBase = MineUpgradeTypeBaseData;
    MineUpgradeType tyyppi = MineUpgradeType::notDefined;
    AutominerHahmoAsetukset autominerasetukset;
    PowerupTyyppi targetPowerup = PowerupTyyppi::touchboost;  // that lasts longer
    FIELDS(tyyppi, autominerasetukset, targetPowerup)
};

struct DiamondUpgradeTypeData : MineUpgradeTypeBaseData {
    using FieldsBase = MineUpgradeTypeBaseData;
    TimanttiToiminto toiminto = TimanttiToiminto::blokinArvonnousu;
    FIELDS(toiminto)
};

// An upgrade that the mine shop sells for coins.
struct MineUpgradeData {
    std::string ID;  // by which saves know it
    Asset<MineUpgradeTypeData> typeData;
    int tier = 1;
    int unlockLevel = 1;
    ExpLevelContent levelContentA;
    std::optional<ExpLevelContent> levelContentB;  // for the players of an experiment, if they have another
    FIELDS(ID, typeData, tier, unlockLevel, levelContentA, levelContentB)

    // Of the level that the player has bought.
    static std::string SaveKeyOf(const std::string& ID) { return "KaivosUpgrade_" + ID; }

    const ExpLevelContent& LevelContent() const;
    bool IsUnlocked() const;
    BigDouble PriceOfLevels(int startLevel, int levelsToBuy) const;
    // How many levels the coins pay for; at least one, so that its price can be shown.
    int AmountPurchasable(int level, const BigDouble& coins) const;
    int AmountPurchasableToNextMilestone(int level, const BigDouble& coins) const;
    int AmountPurchasableToMilestonePercentage(int level, const BigDouble& coins, float percentage) const;
};

// An upgrade that the mine shop sells for diamonds.
struct DiamondUpgradeData {
    std::string ID;
    DiamondUpgradeTypeData typeData;
    ExpLevelContent levelContentA;
    FIELDS(ID, typeData, levelContentA)

    const ExpLevelContent& LevelContent() const { return levelContentA; }
};

// An upgrade with the level that the player has bought.
class MineShopUpgrade : public LevelContent {
public:
    MineShopUpgrade(const MineUpgradeData& data, int level)
        : LevelContent(data.LevelContent().MaxLvl(), level), data(data) {}

    const MineUpgradeData& data;

    bool IsUnlocked() const { return data.IsUnlocked(); }
    bool IsPurchasable() const { return IsUnlocked() && !IsMaxLevel(); }
    BigDouble PriceToUpgrade(int levels) const { return data.PriceOfLevels(Level(), levels); }
    int AmountPurchasable(const BigDouble& coins) const { return data.AmountPurchasable(Level(), coins); }
    int AmountPurchasableToNextMilestone(const BigDouble& coins) const {
        return data.AmountPurchasableToNextMilestone(Level(), coins);
    }
    int AmountPurchasableToMilestonePercentage(const BigDouble& coins, float percentage) const {
        return data.AmountPurchasableToMilestonePercentage(Level(), coins, percentage);
    }
};

class MineShopDiamondUpgrade : public LevelContent {
public:
    MineShopDiamondUpgrade(const DiamondUpgradeData& data, int level)
        : LevelContent(data.LevelContent().MaxLvl(), level), data(data) {}

    const DiamondUpgradeData& data;

    int NextLevel() const { return std::min(Level() + 1, MaxLevel()); }
};
