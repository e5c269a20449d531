#pragma once

#include <memory>
#include <vector>

#include "core/Rarity.h"

class IPreviewWindowReward;
class Inventory;
class Kaivos;
class MapTileset;
class PeliControl;
class PrestigeAliakset;
class SharedSaveData;
enum class ChestType : int;
struct AClip;
struct AbilitiesData;
struct AdData;
struct Card;
struct CardsData;
struct ChestsData;
struct DataContainer;
struct EventData;
struct EventsData;
struct FortuneWheelData;
struct MapTilesetCollection;
struct MineData;
struct MineShopData;
struct OresData;
struct PowerupsData;
struct RarityAlias;
struct ShopData;
struct SocialsData;
struct SpawnerData;
struct StatsData;
struct TasksData;
struct TimewarpAliakset;
struct UIData;
struct UnlockPoints;
struct VipPassData;

// Where every room of the game finds the controllers and the balance data. In an event, data are the event's own where
// it brings some: nobody else need know which game is played.
class DataControl {
public:
    static PeliControl& PC();
    static ::Kaivos& Kaivos();
    static const DataContainer& Data();
    static const ::PrestigeAliakset& PrestigeAliakset();
    static ::Inventory& Inventory();
    // The record that the main game and its events share. Ask for it each time: another save may take its place.
    static std::shared_ptr<SharedSaveData> SharedSave();
    // What the mine can bring, its numbers, and what its shop sells.
    static const ::OresData& OresData();
    static const ::MineData& MineData();
    static const ::MineShopData& MineShopData();
    static const ::MineShopData& DefaultMineShopData();  // of the main game, like others that are called so
    static const ::StatsData& StatsData();
    static const ::UnlockPoints& UnlockPoints();
    static const VipPassData& VipPass();
    static const ::AdData& AdData();
    // What the shop sells now, and what it sells in the main game.
    static const ::ShopData& ShopData();
    static const ::ShopData& DefaultShopData();
    // Who and what comes through the street, and what flies over it.
    static const ::SpawnerData& SpawnerData();
    static const ::PowerupsData& PowerupsData();
    static const ::TasksData& TasksData();
    static const RarityAlias& HaeRarityAlias(Rarity rarity);
    static const ::CardsData& CardsData();
    static const ::CardsData& DefaultCardsData();
    // Those of the main game, then those of each event.
    static std::vector<const Card*> AllCards();
    static const ::ChestsData& ChestsData();
    // What such a chest holds for the player by now; in an event, for the player of the event, unless the chest belongs
    // to the main game.
    static const IPreviewWindowReward& ChestContents(ChestType type, bool defaultGame = false);
    static const ::TimewarpAliakset& TimewarpAliakset();
    // The looks that planets have, and the one of that number; an event has but one.
    static const MapTilesetCollection& Tilesets();
    static const MapTileset& Tileset(int ind);
    // What plays all the time in an event. None where the main game's tracks take turns.
    static const AClip* EventMusic();
    // In an event, the one of events, unless what is shown belongs to the main game.
    static const ::UIData& UIData(bool defaultGame = false);
    static const ::FortuneWheelData& FortuneWheelData();
    static const ::EventsData& EventsData();
    // Friends, and what their consultants wear.
    static const ::SocialsData& SocialsData();
    // What only events have.
    static const ::AbilitiesData& AbilitiesData();
    // Of the event that is on, also while the main game is played. Of any if there is none.
    static const EventData& ActiveEventData();
};
