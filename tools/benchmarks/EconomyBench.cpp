#include "Bench.h"
#include "PlayedGame.h"
#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/WindowType.h"
#include "core/inventory/Inventory.h"
#include "economy/UpgradeControl.h"
#include "economy/shop/MineShop.h"
#include "economy/shop/MineShopUI.h"
#include "mine/Kaivos.h"
#include "mine/LevelContentCap.h"
#include "ui/UIControl.h"

namespace {

// Every upgrade is for sale, so that the mine shop has some 300 rows.
void OpenAllTiers(Kaivos& mine) {
    while (!mine.tierLvl->IsMaxLevel()) mine.tierLvl->AddLevel();
}

}  // namespace

BENCH(economy) {
    PlayedGame game;
    game.Play(300);
    Kaivos& mine = DataControl::Kaivos();
    Inventory& inventory = DataControl::Inventory();
    OpenAllTiers(mine);
    inventory.AddCoins(BigDouble(1, 30));
    auto toggleShop = [] { UIControl::Instance()->AsetaIkkuna(WindowType::mineShop); };

    Bench::Print("shop.first", Bench::Seconds([&] { toggleShop(), game.Play(1); }) * 1000, "ms");
    auto open = [&] {
        toggleShop();
        game.Play(30);
        return Bench::Seconds([&] { toggleShop(), game.Play(1); }) * 1000;
    };
    Bench::Print("shop.open", Bench::Median(open), "ms");

    game.Play(60);
    auto refresh = [&] {
        constexpr int times = 200;
        return Bench::Seconds([&] {
                   for (int i = 0; i < times; ++i) {
                       inventory.AddCoins(1);
                       MineShopUI::Instance()->RefreshMineShop();
                       MineShopUI::Instance()->OnLateUpdate();
                   }
               }) *
               1000 / times;
    };
    Bench::Print("shop.refresh", Bench::Median(refresh), "ms");
    toggleShop();

    auto income = [&] {
        constexpr int times = 1000;
        return Bench::Seconds([&] {
                   for (int i = 0; i < times; ++i) Bench::Keep(UpgradeControl::Instance()->CalculateCPS());
               }) *
               1e6 / times;
    };
    Bench::Print("economy.cps", Bench::Median(income), "us");

    // An hour away has twenty rounds of shopping.
    auto autobuy = [&] {
        BigDouble coins(1, 6);
        return Bench::Seconds([&] {
                   for (int round = 0; round < 20; ++round) Bench::Keep(MineShop::AutobuyUpgrades(coins *= 20));
               }) *
               1000;
    };
    Bench::Print("economy.autobuy", autobuy(), "ms");
}
