// What the player can count: coins, diamonds, and all that is gained and spent like them.

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/Payment.h"
#include "core/SaveS.h"
#include "core/SharedSaveData.h"
#include "core/inventory/Inventory.h"
#include "engine/app/Log.h"
#include "mine/Rajahde.h"

namespace {

// Amounts end at the largest number rather than turn negative.
int Sum(int amount, std::int64_t addition) {
    constexpr std::int64_t least = std::numeric_limits<int>::min(), most = std::numeric_limits<int>::max();
    return static_cast<int>(std::clamp(amount + addition, least, most));
}

}  // namespace

// -- coins and diamonds --

void Inventory::AddCoins(const BigDouble& lisays, float, float) {
    if (lisays.IsNaN()) {
        Log::Error("Yritettiin lisata NAN-coins!");
        return;
    }
    coins += lisays;
    coinsEarned += lisays;
    OnCoinsMuuttunut();
}

void Inventory::ConsumeCoins(const BigDouble& vahennys) {
    coins = AfterPaying(coins, vahennys);
    OnCoinsMuuttunut();
}

int Inventory::Diamonds() const {
    return DataControl::SharedSave()->diamonds;
}

void Inventory::AddDiamonds(int amount, float, float, bool allowNegative) {
    if (!allowNegative) amount = std::max(amount, 0);
    int& diamonds = DataControl::SharedSave()->diamonds;
    diamonds = Sum(diamonds, amount);
}

void Inventory::ConsumeDiamonds(int amount) {
    int& diamonds = DataControl::SharedSave()->diamonds;
    amount = std::clamp(amount, 0, std::max(diamonds, 0));
    diamonds -= amount;
    Stats().diamondsSpent = Sum(Stats().diamondsSpent, amount);
}

// -- elixir, power points, galaxy brains, employees --

int Inventory::Elixir() const {
    return SaveS::GetInt("CardUpgradeCurrency");
}

void Inventory::AddElixir(int amount, float, float) {
    SaveS::SetKey("CardUpgradeCurrency", Sum(Elixir(), amount));
    OnElixirChange();
}

void Inventory::ConsumeElixir(int amount) {
    SaveS::SetKey("CardUpgradeCurrency", Sum(Elixir(), -std::int64_t(amount)));
    OnElixirChange();
}

void Inventory::AddPowerPoints(int maara) {
    powerPoints = Sum(powerPoints, maara);
    OnPowerPointsMuuttunut();
}

void Inventory::ConsumePowerPoints(int maara) {
    powerPoints = Sum(powerPoints, -std::int64_t(maara));
    OnPowerPointsMuuttunut();
}

BigDouble Inventory::GalaxyBrains() const {
    return SaveS::GetBigDouble("GalaxyBrains");
}

void Inventory::AddGalaxyBrains(const BigDouble& maara) {
    SaveS::SetKey("GalaxyBrains", GalaxyBrains() + maara);
    Stats().galaxyBrainsEarned += maara;
    OnGalaxyBrainsMuuttunut();
}

void Inventory::ConsumeGalaxyBrains(const BigDouble& maara) {
    SaveS::SetKey("GalaxyBrains", GalaxyBrains() - maara);
    SaveS::SetKey("BrainsSpentOnGalaxy", SaveS::GetBigDouble("BrainsSpentOnGalaxy") + maara);
    OnGalaxyBrainsMuuttunut();
}

void Inventory::AddEmployees(double lisays, bool invEvent) {
    employees += lisays;
    Stats().workersRecruited += lisays;
    if (invEvent) OnEmployeeMuuttunut();
}

void Inventory::ConsumeEmployees(double vahennys) {
    employees -= vahennys;
    OnEmployeeMuuttunut();
}

// -- bux and explosives --

void Inventory::AddDecotokens(int maara, Rarity alatyyppi) {
    int& tokens = decotokens.at(static_cast<int>(alatyyppi));
    tokens = Sum(tokens, maara);
    OnDecotokensMuuttunut();
}

void Inventory::ConsumeDecotokens(int maara, Rarity alatyyppi) {
    int& tokens = decotokens.at(static_cast<int>(alatyyppi));
    tokens = Sum(tokens, -std::int64_t(maara));
    OnDecotokensMuuttunut();
}

void Inventory::AddBoost(int boostInd, int maara) {
    int& count = kaivosBoostit.at(boostInd);
    count = Sum(count, maara);
}

void Inventory::ConsumeBoost(const Rajahde& boost) {
    AddBoost(boost.ID, -1);
}

// -- an event's own --

void Inventory::AddPickaxe(int count, PickaxeType type) {
    int& held = pickaxes.at(static_cast<int>(type));
    held = std::clamp(Sum(held, count), 0, 40);
    OnPickaxesChanged();
}

void Inventory::ConsumePickaxe(int count, PickaxeType type) {
    int& held = pickaxes.at(static_cast<int>(type));
    held = Sum(held, -std::int64_t(count));
    OnPickaxesChanged();
}

int Inventory::Gold() const {
    return SaveS::GetInt("Trophies", 0, SaveFolder::Event);
}

void Inventory::AddGold(int amount) {
    SaveS::SetKey("Trophies", Sum(Gold(), amount), SaveFolder::Event);
    OnGoldChanged();
}

int Inventory::EventKeys() const {
    return SaveS::GetInt("EventKeys", 0, SaveFolder::Event);
}

void Inventory::AddEventKey(int amount) {
    const int keys = Sum(EventKeys(), amount);
    SaveS::SetKey("EventKeys", keys, SaveFolder::Event);
    int& most = StatsMainGame().maxKeysEarnedInEvent[DataControl::SharedSave()->activeEvent];
    most = std::max(most, keys);
    OnEventKeysChanged();
}

void Inventory::EnableNoAds() {
    UNBUILT;
    DataControl::SharedSave()->noAds = true;
    NoAdsPurchased();
}

bool OnkoVaraa(const BigDouble& hinta) {
    return CanPay(DataControl::Inventory().Coins(), hinta);
}
