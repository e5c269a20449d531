#pragma once

#include <memory>
#include <optional>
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

// How chests of one kind look, how they open, and what those hold that have no table.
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
    std::vector<ChestExtraReward> contents;
    std::optional<ChestCardsReward> cards;
    FIELDS(tyyppi, nimi, uiKuva, isoKuva, lootboxObj, tausta, taustamaterial, previewWindow, ignoreCardEffects,
           skipEndScreen, mergeRewardsAtEndScreen, skipChestClosedAnim, contents, cards)

    bool HasPreview() const { return bool(previewWindow); }
    bool IsEventOnlyChest() const { return tyyppi == ChestType::rareEvent || tyyppi == ChestType::platinum; }
    bool HoldsOnlyBux() const;
};

// All kinds of chests, and what is in them.
struct ChestsData {
    std::vector<ChestData> aliakset;
    Asset<ChestPlanetData> woodenChestRewards, ironChestRewards, silverChestRewards, goldenChestRewards,
        planetChestRewards, rareChestRewards, epicChestRewards, legendaryChestRewards;
    Asset<ChestPlanetData> v4ChestRewards;  // a present to those who have played for long
    Asset<ChestGalaxyData> galaxyChestRewards;

    std::vector<int> commonsForAnother;  // who can find so many common cards gets one more kind of them in a chest
    MinMaxInt tierMinerCards;  // of the miner whom the mine shop has sold last, in the chest that comes with a building
    int firstMinerCards = 0;   // of an event's first miner, in the first chest there
    ChestSpecificCardReward lessonsCard;  // always in the player's first rare chest
    FIELDS(aliakset, woodenChestRewards, ironChestRewards, silverChestRewards, goldenChestRewards, planetChestRewards,
           rareChestRewards, epicChestRewards, legendaryChestRewards, v4ChestRewards, galaxyChestRewards,
           commonsForAnother, tierMinerCards, firstMinerCards, lessonsCard)

    const ChestData& GetChestByType(ChestType type) const;
    const ChestPlanetData& GetRewardsDataByType(ChestType type) const;
    // Whether such a chest comes with a new building over the mine.
    static bool IsTierChest(ChestType type);
};
