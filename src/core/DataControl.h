#pragma once

#include <memory>

#include "core/Rarity.h"

class Inventory;
class Kaivos;
class PeliControl;
class PrestigeAliakset;
class SharedSaveData;
struct AdData;
struct CardsData;
struct ChestsData;
struct DataContainer;
struct EventData;
struct MapTilesetCollection;
struct MineData;
struct MineShopData;
struct OresData;
struct RarityAlias;
struct SpawnerData;
struct StatsData;
struct TimewarpAliakset;
struct UIData;
struct UnlockPoints;
struct VipPassData;

// Where every room of the game finds the controllers and the balance data.
class DataControl {
public:
    static PeliControl& PC();
    static ::Kaivos& Kaivos();
    static const DataContainer& Data();
    static const ::PrestigeAliakset& PrestigeAliakset();
    static ::Inventory& Inventory();
    // The record that the main game and its events share. Ask for it each time: another save may take its place.
    static std::shared_ptr<SharedSaveData> SharedSave();
    // What the mine can bring, its numbers, and what its shop sells: in an event, the event's own.
    static const ::OresData& OresData();
    static const ::MineData& MineData();
    static const ::MineShopData& MineShopData();
    static const ::StatsData& StatsData();
    static const ::UnlockPoints& UnlockPoints();
    static const VipPassData& VipPass();
    static const ::AdData& AdData();
    // Who and what comes through the street; in an event, through its own.
    static const ::SpawnerData& SpawnerData();
    static const RarityAlias& HaeRarityAlias(Rarity rarity);
    static const ::CardsData& CardsData();
    static const ::ChestsData& ChestsData();
    static const ::TimewarpAliakset& TimewarpAliakset();
    // The looks that planets have.
    static const MapTilesetCollection& Tilesets();
    // In an event, the one of events, unless what is shown belongs to the main game.
    static const ::UIData& UIData(bool defaultGame = false);
    // Of the event that is on.
    static const EventData& ActiveEventData();
};
