#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/inventory/RewardHolder.h"
#include "engine/data/Template.h"
#include "engine/numbers/Geometry.h"
#include "engine/render/Sprite.h"
#include "foundation/texts/LocalizedString.h"
#include "progression/chests/ChestType.h"
#include "sound/ClipCollection.h"

enum class GameEvent : int;

class MapTileset;
struct AbilitiesData;
struct AdData;
struct CardsData;
struct ChestLevelData;
struct EventLeaderboards;
struct FortuneWheelData;
struct MineData;
struct MineShopData;
struct OresData;
struct PowerupsData;
struct ShopData;
struct SpawnerData;
struct TasksData;

// What an event is called, and looks like from outside.
struct EventMainInfo {
    GameEvent type{};
    std::string analyticsPrefix;  // what the names of its measurements begin with
    LocalizedString shortName, longName, description;
    int durationInHours = 100;
    Asset<Sprite> mainIcon, launchSprite;
    // What the launch picture has at its upper and lower edge: around it, the world goes on in the same colours.
    Color launchSky, launchGround;
    Color launchShade;                       // where that ground is hollow, and what is written on it
    Asset<Sprite> launchBelow;               // what lies in the ground, if it isn't plain
    Asset<Sprite> medal;                     // the icon, large and glad: the player wears it at the end
    Template<GameObject> parkingLotObjects;  // the sign that stands in the car park meanwhile
    LocalizedString tutorialFirstDialogue;
    FIELDS(type, analyticsPrefix, shortName, longName, description, durationInHours, mainIcon, launchSprite, launchSky,
           launchGround, launchShade, launchBelow, medal, parkingLotObjects, tutorialFirstDialogue)
};

// What the main game gives for an event's keys: the first for the first key, and so on.
struct KeyRewards {
    std::vector<RewardHolderDefaultGame> keyRewards;
    FIELDS(keyRewards)

    std::vector<RewardHolder> UnlockedRewards(int keys) const;
};

// Who works in an event's mine, in the order in which he can be hired.
struct EventMiner {
    LocalizedString nimi, description;  // what his card tells of him, if he has something to tell
    std::string kuvat;                  // the folder of his pictures
    Asset<Sprite> kortti;               // and the one on his card
    FIELDS(nimi, description, kuvat, kortti)
};
struct EventMiners {
    std::vector<EventMiner> miners;
    FIELDS(miners)
};

// One event, and what it has in place of the main game's own. Where it names nothing, the main game's own is used. What
// all events share is written down once: an event's file only says how its world looks, and who lives there.
struct EventData {
    EventMainInfo mainInfo;
    AClip mainMusic;
    Asset<MapTileset> tileset;
    Asset<AdData> adData, adDataB;
    Asset<MineShopData> mineShopData;
    Asset<MineData> mineData;
    Asset<CardsData> kortit;
    Asset<OresData> oret;
    Asset<TasksData> mainTasks;
    Asset<ShopData> shopData;
    Asset<SpawnerData> spawnerData;
    Asset<PowerupsData> powerupsData;
    // What only events have: each names them.
    Asset<KeyRewards> keyRewards;
    Asset<EventLeaderboards> leaderboards;
    Asset<ChestLevelData> commonChestLevelData, uncommonChestLevelData;
    Asset<FortuneWheelData> fortuneWheelData;
    Asset<AbilitiesData> abilities;
    Asset<EventMiners> miners;
    Asset<Sprite> kultamalmi;  // what gold lies in
    FIELDS(mainInfo, mainMusic, tileset, adData, adDataB, mineShopData, mineData, kortit, oret, mainTasks, shopData,
           spawnerData, powerupsData, keyRewards, leaderboards, commonChestLevelData, uncommonChestLevelData,
           fortuneWheelData, abilities, miners, kultamalmi)

    // Lets its own miners work in the mine, and stand in the mine shop and on the cards; gold lies in its own ground.
    void Complete();

    const ChestLevelData& GetChestLevelDataByType(ChestType type) const;

private:
    // A copy of what all events share, to be changed for this one.
    template <class Data>
    Data& OwnCopy(Asset<Data>& shared);
    std::vector<std::shared_ptr<const void>> ownCopies;
};
