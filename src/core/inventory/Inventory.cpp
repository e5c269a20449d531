// How the inventory is loaded and saved.

#include "core/inventory/Inventory.h"

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/PeliControl.h"
#include "core/SaveS.h"
#include "foundation/Lists.h"
#include "mine/MineShopData.h"
#include "progression/PrestigeAliakset.h"

DEFINE_COMPONENT(Inventory)

void Inventory::Init(bool) {
    if (std::exchange(initialized, true)) return;
    coins = SaveS::GetBigDouble("Coins");
    coinsEarned = SaveS::GetBigDouble("CoinsEarned");
    coinsSpentKartta = SaveS::GetBigDouble("CoinsSpentKartta");
    powerPoints = SaveS::GetInt("PowerPoints");
    employees = SaveS::GetDouble("Employees");
    kaivosBoostit = SaveS::GetIntArray("KaivosBoostit", std::ssize(DataControl::MineShopData().kaivosBoostit));
    decotokens = SaveS::GetIntArray("Decotokens", 10);
    pickaxes = SaveS::GetIntArray("Pickaxes", 10);
    if (!PeliControl::IsEvent) toimistotiedosto = SaveS::GetFile<ToimistoTiedosto>("ToimistoTiedot");
    chests = SaveS::InstaDeserializeObject<std::vector<Chest>>("AvaamattomatChestit");

    PaivitaKartanLiekitVastaamaanKarttaa();
    liekkiYlimaaraiset = SaveS::GetBigDouble("LiekkiYlimaaraiset");
    RefreshMaxUnfrozenLevel();
}

void Inventory::LateInit() {
    UNBUILT;
}

void Inventory::TallennaTiedot() {
    SaveS::SetKey("Coins", coins);
    SaveS::SetKey("CoinsEarned", coinsEarned);
    SaveS::SetKey("CoinsSpentKartta", coinsSpentKartta);
    SaveS::SetKey("PowerPoints", powerPoints);
    SaveS::SetKey("Employees", employees);
    SaveS::SetKey("LiekkiYlimaaraiset", liekkiYlimaaraiset);
    SaveS::SetArray("KaivosBoostit", kaivosBoostit);
    SaveS::SetArray("Decotokens", decotokens);
    if (PeliControl::IsEvent) SaveS::SetArray("Pickaxes", pickaxes);
}

GameStats& Inventory::Stats() {
    return *SaveS::GetFile<GameStats>("Stats");
}

GameStats& Inventory::StatsMainGame() {
    return *SaveS::GetFile<GameStats>("Stats", SaveFolder::Default);
}

InventorySaveData& Inventory::SaveData() {
    return *SaveS::GetFile<InventorySaveData>("Inventory");
}
