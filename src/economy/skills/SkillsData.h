#pragma once

#include <optional>
#include <string>
#include <vector>

#include "economy/powerups/PowerupTyyppi.h"
#include "economy/skills/SkillType.h"
#include "engine/data/Asset.h"
#include "engine/numbers/BigDouble.h"
#include "engine/render/Sprite.h"
#include "foundation/texts/FormatType.h"
#include "foundation/texts/LocalizedString.h"

// What a skill is good for, in the number that its description speaks of: a multiplier, a chance, taps a second. Of a
// discount it is how many times as much the player gets for his coins.
struct SkillBenefit {
    float unlearnt = 0;                         // for who hasn't learnt it: 1 where it multiplies
    float learnt = 0;                           // for who has, whatever his level
    float perLevel = 0;                         // and this for each level,
    std::optional<PowerupTyyppi> perLevelLike;  // or as much as that power-up does by itself
    std::optional<PowerupTyyppi> powerup;       // on top of what that one does
    FIELDS(unlearnt, learnt, perLevel, perLevelLike, powerup)
};

// A skill that makes a power-up better, level by level.
struct SkillData {
    std::string ID;  // by which saves know it
    SkillType skillType = SkillType::TapFrenzyMultiplier;
    LocalizedString name, description;
    bool ignoreEtuDescription = false;  // its description says all: no number stands below it
    bool ignoreEkanEdunDesc = false;    // there is nothing to compare the first level with
    FormatType descMuotoilu = FormatType::Number;
    int maxLevel = 1;
    int upgradeCost = 1;  // power points for each level
    std::optional<SkillBenefit> benefit;
    Asset<Sprite> sprite;
    FIELDS(ID, skillType, name, description, ignoreEtuDescription, ignoreEkanEdunDesc, descMuotoilu, maxLevel,
           upgradeCost, benefit, sprite)

    // Whether it lowers all prices.
    bool IsDiscount() const {
        return skillType == SkillType::SaleMultiplier || skillType == SkillType::SaleMultiplierII ||
               skillType == SkillType::SaleMultiplierIII;
    }
};

// Another skill of the tree that must have come so far first.
struct PrequisiteSkillData {
    std::string skill;  // its ID
    int requiredLevel = 1;
    FIELDS(skill, requiredLevel)
};

struct NodeData {
    SkillData skillData;
    std::vector<PrequisiteSkillData> prerequisites;
    FIELDS(skillData, prerequisites)
};

// The skills of one power-up.
struct SkillTreeData {
    std::string ID;
    std::vector<NodeData> nodeData;
    FIELDS(ID, nodeData)
};

// Skills that replace one another: the first that isn't complete counts for all, and each goes on from what the one
// before it has reached.
struct MonenSkillinKetju {
    std::vector<SkillType> ketju;
    FIELDS(ketju)
};

// Power points that are sold for diamonds.
struct PowerPointDiamondPurchase {
    int powerPointsMaara = 0;
    int timanttiHinta = 0;
    Asset<Sprite> kauppaKuva;
    FIELDS(powerPointsMaara, timanttiHinta, kauppaKuva)
};

// All skill trees, and what power points cost.
struct PowerupSkillsData {
    std::vector<SkillTreeData> powerupSkillTreeData;
    std::vector<MonenSkillinKetju> monenSkillinKetjut;
    int skillTreeResetHinta = 0;                        // diamonds
    int rainbowBalloonSpawnHinta = 0;                   // power points, from the second one on
    std::vector<BigDouble> powerPointsCoinsOstoHinnat;  // of the first power point bought for coins, the second …
    std::vector<PowerPointDiamondPurchase> powerPointDiamondOstot;
    FIELDS(powerupSkillTreeData, monenSkillinKetjut, skillTreeResetHinta, rainbowBalloonSpawnHinta,
           powerPointsCoinsOstoHinnat, powerPointDiamondOstot)
};
