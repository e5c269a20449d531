#include "core/DataControl.h"

#include "core/DataContainer.h"
#include "core/PeliControl.h"
#include "core/RarityAliakset.h"
#include "core/SharedSaveData.h"
#include "core/inventory/Inventory.h"
#include "core/inventory/TimewarpAliakset.h"
#include "core/save/SaveS.h"
#include "core/save/SavedProgress.h"
#include "economy/powerups/PowerupData.h"
#include "engine/objects/World.h"
#include "events/EventCalendar.h"
#include "events/EventData.h"
#include "events/EventsData.h"
#include "events/GameEvent.h"
#include "events/leaderboard/EventLeaderboards.h"
#include "events/mine/AbilityData.h"
#include "events/mine/ChestLevelData.h"
#include "events/mine/PickaxesData.h"
#include "events/wheel/FortuneWheelData.h"
#include "foundation/lists/Lists.h"
#include "mine/Kaivos.h"
#include "mine/data/MineData.h"
#include "mine/data/MineShopData.h"
#include "mine/data/OresData.h"
#include "online/social/SocialsData.h"
#include "progression/PrestigeAliakset.h"
#include "progression/UnlockPoints.h"
#include "progression/cards/CardsData.h"
#include "progression/chests/ChestsData.h"
#include "shop/ShopData.h"
#include "shop/analytics/Analytics.h"
#include "tasks/pass/VipPassData.h"
#include "tasks/stats/StatsData.h"
#include "ui/rewards/UIData.h"
#include "world/map/MapTileset.h"
#include "world/street/SpawnattuObjekti.h"
#include "world/street/SpawnerData.h"

// How these are read is compiled in their own rooms: all together it would take longer than everything else.
extern template Asset<DataContainer> LoadAsset(const std::string& name);
extern template Asset<PrestigeAliakset> LoadAsset(const std::string& name);
extern template Asset<OresData> LoadAsset(const std::string& name);
extern template Asset<MineData> LoadAsset(const std::string& name);
extern template Asset<MineShopData> LoadAsset(const std::string& name);
extern template Asset<TimewarpAliakset> LoadAsset(const std::string& name);
extern template Asset<CardsData> LoadAsset(const std::string& name);
extern template Asset<ChestsData> LoadAsset(const std::string& name);
extern template Asset<StatsData> LoadAsset(const std::string& name);
extern template Asset<MapTilesetCollection> LoadAsset(const std::string& name);
extern template Asset<SpawnerData> LoadAsset(const std::string& name);
extern template Asset<PowerupsData> LoadAsset(const std::string& name);
extern template Asset<ShopData> LoadAsset(const std::string& name);
extern template Asset<SocialsData> LoadAsset(const std::string& name);
extern template Asset<VipPassData> LoadAsset(const std::string& name);

namespace {
const DataFile<DataContainer> dataContainer("container");
const DataFile<PrestigeAliakset> planets("progression/planets");
const DataFile<OresData> ores("mine/ores");
const DataFile<MineData> mine("mine/mine");
const DataFile<MineShopData> mineShop("mine/shop");
const DataFile<TimewarpAliakset> timewarps("inventory/timewarps");
const DataFile<CardsData> cards("progression/cards");
const DataFile<RarityAliakset> rarities("progression/rarities");
const DataFile<ChestsData> chests("progression/chests");
const DataFile<EventsData> events("events/events");
const DataFile<FortuneWheelData> fortuneWheel("events/wheel");
const DataFile<StatsData> stats("stats");
const DataFile<MapTilesetCollection> tilesets("tilesets");
const DataFile<SpawnerData> street("street");
const DataFile<PowerupsData> powerups("powerups");
const DataFile<ShopData> shop("shop/shop");
const DataFile<SocialsData> socials("socials");
const DataFile<VipPassData> vipPass("tasks/pass");
const DataFile<UIData> mainUI("ui/main"), eventUI("ui/event");

// The scene's one controller of that class, looked for only once.
template <class Controller>
Controller& InScene() {
    static Ref<Controller> known;
    if (!known) known = World::Find<Controller>();
    return *known;
}

// The event's own, if one is played that brings some, or else the main game's.
template <class Data>
const Data& OfPlayedGame(const Data& ofMainGame, Asset<Data> EventData::*ofEvent) {
    if (!PeliControl::IsEvent) return ofMainGame;
    const Asset<Data>& own = DataControl::ActiveEventData().*ofEvent;
    return own ? *own : ofMainGame;
}

}  // namespace

PeliControl& DataControl::PC() {
    return InScene<PeliControl>();
}

Kaivos& DataControl::Kaivos() {
    return InScene<::Kaivos>();
}

const DataContainer& DataControl::Data() {
    return *dataContainer;
}

const PrestigeAliakset& DataControl::PrestigeAliakset() {
    return *planets;
}

const OresData& DataControl::OresData() {
    return OfPlayedGame(*ores, &EventData::oret);
}

const MineData& DataControl::MineData() {
    return OfPlayedGame(*mine, &EventData::mineData);
}

const MineShopData& DataControl::MineShopData() {
    return OfPlayedGame(*mineShop, &EventData::mineShopData);
}

const MineShopData& DataControl::DefaultMineShopData() {
    return *mineShop;
}

std::shared_ptr<SharedSaveData> DataControl::SharedSave() {
    return SaveS::GetFile<SharedSaveData>(SavedProgress::SHARED_FILE, SaveFolder::Default);
}

Inventory& DataControl::Inventory() {
    return InScene<::Inventory>();
}

const SocialsData& DataControl::SocialsData() {
    return *socials;
}

const StatsData& DataControl::StatsData() {
    return *stats;
}

const EventData& DataControl::ActiveEventData() {
    const EventData* event = EventsData().GetEventData(SharedSave()->activeEvent);
    return event ? *event : *EventsData().events.at(0);
}

const EventsData& DataControl::EventsData() {
    return *LoadAsset<::EventsData>(*::EventsData::file);
}

const FortuneWheelData& DataControl::FortuneWheelData() {
    return OfPlayedGame(*fortuneWheel, &EventData::fortuneWheelData);
}

const AbilitiesData& DataControl::AbilitiesData() {
    return *ActiveEventData().abilities;
}

const UnlockPoints& DataControl::UnlockPoints() {
    return Analytics::IsBalanceABTest() ? *Data().unlockPointsB : *Data().unlockPoints;
}

const VipPassData& DataControl::VipPass() {
    return *vipPass;
}

const AdData& DataControl::AdData() {
    const bool isB = Analytics::GetRemoteConfigsValue("ad_data") == "B";
    return isB ? OfPlayedGame(*Data().adDataB, &EventData::adDataB) : OfPlayedGame(*Data().adData, &EventData::adData);
}

const ShopData& DataControl::ShopData() {
    return OfPlayedGame(*shop, &EventData::shopData);
}

const ShopData& DataControl::DefaultShopData() {
    return *shop;
}

const SpawnerData& DataControl::SpawnerData() {
    return OfPlayedGame(*street, &EventData::spawnerData);
}

const PowerupsData& DataControl::PowerupsData() {
    return OfPlayedGame(*powerups, &EventData::powerupsData);
}

const TasksData& DataControl::TasksData() {
    return OfPlayedGame(Analytics::IsBalanceABTest() ? *Data().mainTasksB : *Data().mainTasks, &EventData::mainTasks);
}

const CardsData& DataControl::CardsData() {
    return OfPlayedGame(*cards, &EventData::kortit);
}

const CardsData& DataControl::DefaultCardsData() {
    return *cards;
}

std::vector<const Card*> DataControl::AllCards() {
    std::vector<const Card*> all;
    const auto add = [&](const Asset<::CardsData>& catalogue) {
        if (!catalogue) return;  // the event has those of the main game
        for (const Card& card : catalogue->cards) all.push_back(&card);
    };
    add(cards);
    for (const auto& event : EventsData().events) add(event->kortit);
    return all;
}

const RarityAlias& DataControl::HaeRarityAlias(Rarity rarity) {
    return *rarities->HaeRarityAlias(rarity);
}

const ChestsData& DataControl::ChestsData() {
    return *chests;
}

const IPreviewWindowReward& DataControl::ChestContents(ChestType type, bool defaultGame) {
    if (PeliControl::IsEvent && !defaultGame) {
        return ActiveEventData().GetChestLevelDataByType(type).GetRewardDataOfLevel(PC().MineLevel());
    }
    return ChestsData().GetRewardsDataByType(type).GetRewardsByHighestPlanetReached();
}

const TimewarpAliakset& DataControl::TimewarpAliakset() {
    return *timewarps;
}

const MapTilesetCollection& DataControl::Tilesets() {
    return *tilesets;
}

const MapTileset& DataControl::Tileset(int ind) {
    return OfPlayedGame(*GetSafe(tilesets->tilesets, ind), &EventData::tileset);
}

const AClip* DataControl::EventMusic() {
    return PeliControl::IsEvent && ActiveEventData().mainMusic.clip ? &ActiveEventData().mainMusic : nullptr;
}

const UIData& DataControl::UIData(bool defaultGame) {
    return PeliControl::IsEvent && !defaultGame ? *eventUI : *mainUI;
}
