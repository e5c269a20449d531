#pragma once

#include <memory>
#include <vector>

#include "engine/data/Asset.h"
#include "engine/data/Template.h"
#include "engine/render/Material.h"
#include "engine/render/Sprite.h"
#include "foundation/texts/LocalizedString.h"
#include "progression/chests/ChestGalaxyData.h"
#include "progression/chests/ChestPlanetData.h"
#include "progression/chests/ChestType.h"

class ChestOpeningChestUI;
class ChestPreviewUI;

// How chests of one kind look, and how they open.
struct ChestData {
    ChestType tyyppi = ChestType::wooden;
    LocalizedString nimi;
    Asset<Sprite> uiKuva, isoKuva;             // the second where it is shown large
    Template<ChestOpeningChestUI> lootboxObj;  // the chest itself, where it is opened
    Asset<Sprite> tausta;                      // that place,
    std::shared_ptr<Material> taustamaterial;  // and its colours
    Template<ChestPreviewUI> previewWindow;    // tells what is in it; without one, that stays a surprise
    bool ignoreCardEffects = false;            // the player's cards add nothing
    bool skipEndScreen = false;                // after the last reward it is gone
    bool mergeRewardsAtEndScreen = true;       // in the end, rewards of the same thing are shown as one
    bool skipChestClosedAnim = false;          // it comes open
    FIELDS(tyyppi, nimi, uiKuva, isoKuva, lootboxObj, tausta, taustamaterial, previewWindow, ignoreCardEffects,
           skipEndScreen, mergeRewardsAtEndScreen, skipChestClosedAnim)

    bool HasPreview() const { return bool(previewWindow); }
    bool IsEventOnlyChest() const { return tyyppi == ChestType::rareEvent || tyyppi == ChestType::platinum; }
};

// What a box of bux holds; now and then a legendary one lies in it, too.
struct BuxBoxData {
    MinMaxInt commons, rares;
    float legendaryChance = 0;
    FIELDS(commons, rares, legendaryChance)
};

// All kinds of chests, and what is in them.
struct ChestsData {
    std::vector<ChestData> aliakset;
    Asset<ChestPlanetData> woodenChestRewards, ironChestRewards, silverChestRewards, goldenChestRewards,
        planetChestRewards, rareChestRewards, epicChestRewards, legendaryChestRewards;
    Asset<ChestPlanetData> v4ChestRewards;  // a present to those who have played for long
    Asset<ChestGalaxyData> galaxyChestRewards;
    BuxBoxData smallBuxBox, bigBuxBox;
    FIELDS(aliakset, woodenChestRewards, ironChestRewards, silverChestRewards, goldenChestRewards, planetChestRewards,
           rareChestRewards, epicChestRewards, legendaryChestRewards, v4ChestRewards, galaxyChestRewards, smallBuxBox,
           bigBuxBox)

    const ChestData& GetChestByType(ChestType type) const;
    const ChestPlanetData& GetRewardsDataByType(ChestType type) const;
    // Null for a chest that holds more than bux.
    const BuxBoxData* GetBuxBox(ChestType type) const;
    // Whether such a chest comes with a new building over the mine.
    static bool IsTierChest(ChestType type);
};
