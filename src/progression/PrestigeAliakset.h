#pragma once

#include <vector>

#include "engine/data/Template.h"
#include "engine/objects/GameObject.h"
#include "progression/ProgressPoint.h"
#include "progression/brains/BrainsUpgradeData.h"
#include "world/map/MapTileset.h"
#include "world/map/PlanetGenerationSettings.h"

// A planet on the player's road.
struct PrestigeAlias {
    PlanetGenerationSettings planetGenerationSettings;
    int maxLevel = 0;  // of its mine; there the next planet opens
    int mapUpgradeCategories = 10;
    BigDouble skipPrice;  // for those who know it already
    FIELDS(planetGenerationSettings, maxLevel, mapUpgradeCategories, skipPrice)

    // How hot it is in the end.
    float PrestigeLampotila() const { return 2.0f * maxLevel; }
    // Its number, from 1; 0 in events.
    int Planet() const;
};

// Up to that planet, each one multiplies profits by so much.
struct PrestigeMultiplier {
    int toPlanet = 0;
    int profitMultiplier = 10;
    FIELDS(toPlanet, profitMultiplier)
};

// From where in the galaxy before it opens, and the brains that moving on there pays.
struct GalaxyAlias {
    ProgressPointSimplified unlockPoint;
    BigDouble brainsAtUnlockLevel;
    FIELDS(unlockPoint, brainsAtUnlockLevel)
};

// All planets and galaxies, in the order in which players come to them.
class PrestigeAliakset {
public:
    std::vector<PrestigeMultiplier> prestigeMultipliers;
    std::vector<PrestigeAlias> aliakset;
    float profitAdditionFromBrain = 0.1f;  // of each galaxy brain
    std::vector<GalaxyAlias> galaxies;
    float brainsGainedSurplusFactor = 2;  // how much levels beyond the next galaxy's opening count
    std::vector<BrainsUpgradeData> brainUpgrades;
    std::vector<GalaxyMilestoneData> galaxymilestonet;
    std::vector<int> explosiveEfficiencyMultipliers;  // by the number of such milestones that are claimed
    std::vector<int> multioreCaps;
    std::vector<TilesetTyyppi> planeettajarjestys;  // the look of each planet
    std::vector<Template<GameObject>> galaksiPohjat;
    FIELDS(prestigeMultipliers, aliakset, profitAdditionFromBrain, galaxies, brainsGainedSurplusFactor, brainUpgrades,
           galaxymilestonet, explosiveEfficiencyMultipliers, multioreCaps, planeettajarjestys, galaksiPohjat)

    // The planet that is played, or any other by its number from 0; in an event, always the event's own.
    const PrestigeAlias& HaePrestigenAlias() const;
    const PrestigeAlias& HaePrestigenAlias(int prestige) const;
    const PlanetGenerationSettings& HaePrestigenGenerointiasetukset() const {
        return HaePrestigenAlias().planetGenerationSettings;
    }

    // How deep the mine of the planet before was: those levels are mined once more. 0 on the first planet.
    int LevelsOfPlanetBefore() const;
    // What so many planets left behind multiply profits by.
    BigDouble ProfitMultiplier(int prestige) const;
    // The same as the player reads it: "x1.30T", or "x10M".
    std::string ProfitText(int prestige) const;

    const GalaxyAlias& GetGalaxy(int galaxyIndex) const;
    // From where on the player may leave for the next galaxy.
    ProgressPoint NextGalaxyUnlockPoint() const;
    const Template<GameObject>& HaeGalaksinPohja(int galaksiInd) const;
    const Template<GameObject>& NextGalaxyPicture() const;

    // Those that the player has brains enough for, and hasn't claimed.
    std::vector<const BrainsUpgradeData*> GetUnclaimedBrainUpgrades() const;
    // Whether the player could claim one now.
    bool IsBrainUpgradeWaiting() const;
    // The next one to claim; none if all are claimed.
    const GalaxyMilestoneData* HaeAvaamatonMilestone() const;
    // Whether it can be claimed now: he has come so far, and knows of other galaxies.
    bool IsMilestoneWaiting() const;
    int GetMultioreCap(int milestonesTaken) const;
    int GetExplosiveEfficiencyMultiplier(int milestonesTaken) const;
};
