#pragma once

#include <optional>

#include "economy/MultibuyUI.h"
#include "engine/numbers/BigDouble.h"
#include "mine/LevelContent.h"

struct KarttaObjAlias;
struct KarttaObjAliasTyyppi;

// One of the planet's industries. The player buys its levels with coins, and each gives flames, which keep the mine
// from freezing. Levels last until he moves to another planet.
class MapUpgrade : public LevelContent {
public:
    // With the level that is saved for it.
    explicit MapUpgrade(int tyyppi);

    int Type() const { return tyyppi; }
    const KarttaObjAliasTyyppi& Kategoria() const;
    // How it looks on its level.
    const KarttaObjAlias& Alias() const;
    static int SavedLevel(int tyyppi);

    // -- buying --

    // How many levels that is; never below 1 but at the highest, whether the player can pay or not.
    int GetMultibuyAmount(const BigDouble& coins, MultibuyCategory multibuy) const;
    // What they cost now, with all discounts.
    BigDouble GetCurrentPrice(int multibuyAmount) const;
    // Their flames. Discounts don't change them.
    BigDouble GetLiekkiKertyma(int lisattavatLevelit) const;
    // Pays, and adds the levels. Their flames are still to be given to the player; none if he couldn't buy.
    std::optional<BigDouble> Osta(int maara);

    // For cheats: the level, and nothing that comes with it.
    void AddLevel() override;
    // With all that comes with them but their flames.
    void AddLevels(int lvlCount, bool eventForEachLevelUp) override;

private:
    int MaxBuyAmount(const BigDouble& coins) const;
    int MaxBuyAmountAtCurrentMilestone(const BigDouble& coins) const;
    void Save() const;

    int tyyppi;
};
