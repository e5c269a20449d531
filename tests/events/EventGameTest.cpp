#include <gmock/gmock.h>

#include <filesystem>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "core/save/SaveS.h"
#include "economy/powerups/PowerupData.h"
#include "economy/powerups/PowerupPallo.h"
#include "engine/files/Files.h"
#include "events/EventCalendar.h"
#include "events/EventData.h"
#include "events/EventsData.h"
#include "events/leaderboard/EventLeaderboards.h"
#include "events/mine/AbilityData.h"
#include "events/mine/ChestLevelData.h"
#include "events/mine/PickaxesData.h"
#include "events/wheel/FortuneWheelData.h"
#include "mine/Kaivos.h"
#include "mine/data/BossesData.h"
#include "mine/data/MineData.h"
#include "mine/data/MineShopData.h"
#include "mine/data/OresData.h"
#include "progression/cards/CardsData.h"
#include "shop/OstoUIObjLootbox.h"
#include "shop/ShopData.h"
#include "shop/ads/AdData.h"
#include "shop/offers/EndlessOfferUI.h"
#include "shop/offers/OfferKauppaObj.h"
#include "tasks/TasksData.h"
#include "tests/GameHarness.h"
#include "tests/events/EnterEvent.h"
#include "world/map/MapTileset.h"
#include "world/street/RahaAuto.h"
#include "world/street/SpawnattuObjekti.h"
#include "world/street/SpawnerData.h"

namespace {

const DataFile<EventsData> testEvents("test/events");

// What the main game has on disk, but for what it shares with events.
std::map<std::string, std::string> MainSave() {
    std::map<std::string, std::string> files;
    const std::filesystem::path folder =
        std::filesystem::path(SaveS::GetPath("DefFile", SaveFolder::Default)).parent_path();
    for (const auto& file : std::filesystem::directory_iterator(folder)) {
        const std::string name = file.path().filename();
        if (file.is_regular_file() && !name.starts_with("SharedData")) files[name] = *Files::Read(file.path());
    }
    return files;
}

}  // namespace

// Errors that are logged anywhere on the way fail it.
TEST(AnEvent, IsAGameOfItsOwn) {
    GameHarness game({.scene = "Peli"});
    game.SetFrameRate(10);
    game.AwaitStreet();
    game.Call("Kaivos.SetMineLevel", {30});
    game.Run(5);
    DataControl::Inventory().AddCoins(12345);
    const BigDouble coins = DataControl::Inventory().Coins();
    const std::string street = DataControl::PC().KaytettavaTileset()->tilesetNimi;

    EnterEvent(game);
    const std::map<std::string, std::string> before = MainSave();
    EXPECT_EQ(DataControl::PC().MineLevel(), 1);
    EXPECT_EQ(DataControl::PC().KaytettavaTileset()->tilesetNimi, "aavikko");
    EXPECT_NE(street, "aavikko");
    EXPECT_EQ(DataControl::OresData().ores.size(), 1u);
    for (int i = 0; i < 40; ++i) {
        game.Call("Kaivos.MineCurrentOreOrBoss");
        game.Run(0.2);
    }
    EXPECT_GT(DataControl::Inventory().Coins(), 0);
    const BigDouble earned = DataControl::Inventory().Coins();
    for (const char* name :
         {"mineShop", "mineshaft", "explosivesShop", "shop", "settings", "stats", "tasks", "cards"}) {
        SCOPED_TRACE(name);
        game.Call("UIControl.AsetaIkkuna", {name});
        game.Run(1);
        game.Call("UIControl.SuljeIkkunat");
        game.Run(0.5);
    }

    game.Restart();
    EXPECT_EQ(MainSave(), before);
    EnterEvent(game);
    EXPECT_GE(DataControl::Inventory().Coins(), earned) << "it is saved";

    game.Restart();
    game.AwaitStreet();
    EXPECT_EQ(DataControl::PC().MineLevel(), 30);
    EXPECT_GE(DataControl::Inventory().Coins(), coins);
}
