#pragma once

#include <vector>

#include "engine/data/Asset.h"
#include "engine/numbers/BigDouble.h"
#include "engine/render/Sprite.h"
#include "foundation/texts/LocalizedString.h"
#include "world/industries/KarttaObjAlias.h"
#include "world/industries/KarttaUpgradeTyypit.h"
#include "world/map/ReserveAlias.h"

struct UpgradeTiedot {
    BigDouble basePrice;
    // From one level to the next, one for each milestone; the last one also for those beyond.
    std::vector<BigDouble> milestonePriceMultipliers = std::vector<BigDouble>(7, 1);
    FIELDS(basePrice, milestonePriceMultipliers)
};

// One industry of the planets.
struct KarttaObjAliasTyyppi {
    LocalizedString nimi;
    float kokoX = 1;  // the width that each of its things takes on the map, if they move
    Asset<Sprite> kategoriaKuva;
    int maxLevel = 200;
    int vaadittavaUnlockmaara = 25;  // the level of the industry before it that opens this one
    UpgradeTiedot upgradeTiedot;
    std::vector<KarttaObjAlias> aliakset;  // one for each generation
    FIELDS(nimi, kokoX, kategoriaKuva, maxLevel, vaadittavaUnlockmaara, upgradeTiedot, aliakset)

    // The nearest one where there is none of that number, from 0.
    const KarttaObjAlias& HaeAlias(int aliasInd) const;
};

// A level from which on industries look different, and grow dearer in another way.
struct MilestoneRewardKartta {
    int vaadittuLevel = 0;
    BigDouble hintakerroin = 1;
    FIELDS(vaadittuLevel, hintakerroin)
};

// The industries that heat up the planets: what each level costs, and how many flames it gives. Industries are numbered
// as in KarttaUpgradeTyypit, and a level's price is that of going on from it.
struct KarttaObjAliakset {
    float hintaliekkisuhde = 20;  // coins for a flame
    std::vector<KarttaObjAliasTyyppi> data;
    std::vector<MilestoneRewardKartta> milestoneRewards;  // the same for all industries
    float reserveCoinMultiplier = 0.05f;                  // of what the mine earns while a reserve works
    std::vector<ReserveAlias> reserves;                   // one for each industry
    KarttaObjAlias karttatoimisto;                        // the player's office
    FIELDS(hintaliekkisuhde, data, milestoneRewards, reserveCoinMultiplier, reserves, karttatoimisto)

    static const KarttaObjAliakset& Instance();
    const KarttaObjAliasTyyppi& HaeKategoria(int kategoriaInd) const;

    // -- prices, without discounts --
    BigDouble PriceOfLevel(int karttaKategoriaInd, int level) const;
    BigDouble HaeMultibuyKategoriaHinta(int karttaKategoriaInd, int multibuyMaara, int aloitusLvl) const;
    // From a level to the next, up to the next milestone.
    BigDouble KategorianHintaKerroinLevelilla(int karttaKategoriaInd, int level) const;
    BigDouble MilestoneEtujenKerroinLevelilla(int level) const;

    // -- flames --
    BigDouble LiekkejaHinnalla(const BigDouble& hinta) const;
    BigDouble HaeMultibuyKategoriaLiekkiKertyma(int karttaKategoriaInd, int multibuyMaara, int aloitusLvl) const;
    // Of all levels that the industries have.
    BigDouble TotalLiekkimaaraUpgradeilla(const std::vector<int>& lvls) const;
    int CalculateLevelsNeededToReachFlames(int category, const BigDouble& targetFlames, int startLevel) const;

    // -- milestones --
    int HaeLeveliaVastaavaMileStoneInd(int level) const;
    const MilestoneRewardKartta& HaeLeveliaVastaavaMilestone(int level) const;
    // The last one, where there is no next.
    const MilestoneRewardKartta& HaeLeveliaVastaavaSeuraavaMileStone(int level) const;
    // 0 or less at the last one.
    int LevelsToNextMilestone(int level) const;
    // How much of the way from one to the next is done.
    float ProsenttiSeuraavaanMilestoneen(int level) const;

private:
    BigDouble FlamesOfLevel(int karttaKategoriaInd, int level) const;
};
