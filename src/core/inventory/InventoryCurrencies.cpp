// What the player can count: coins, diamonds, and all that is gained and spent like them.

#include <cmath>

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/Payment.h"
#include "core/PeliControl.h"
#include "core/SharedSaveData.h"
#include "core/inventory/Inventory.h"
#include "core/inventory/RewardAlias.h"
#include "core/save/SaveS.h"
#include "core/save/SavedProgress.h"
#include "economy/UpgradeControl.h"
#include "economy/explosives/RajahdeUI.h"
#include "engine/app/Log.h"
#include "events/mine/MineEventModule.h"
#include "foundation/numbers/Numbers.h"
#include "foundation/texts/Localization.h"
#include "mine/data/Rajahde.h"
#include "shop/ads/AdManager.h"
#include "shop/analytics/Analytics.h"
#include "tasks/TaskController.h"
#include "ui/ModalWindow.h"
#include "ui/UIControl.h"
#include "ui/rewards/ValuuttaIncrementAnim.h"

namespace {

// Moves the counters of the screen, if there are any.
void ShowChange(std::vector<Ref<ValuuttaIncrementAnim>> UIControl::*counters, const BigDouble& change, float kesto = 0,
                float delay = 0) {
    Ref<UIControl> ui = UIControl::Instance();
    if (!ui) return;
    ui->PaivitaInventoryUI();
    for (const Ref<ValuuttaIncrementAnim>& anim : (*ui).*counters) {
        if (anim) anim->AsetaValuuttaa(change, kesto, delay);
    }
}

void Report(TaskTyyppi tyyppi, const BigDouble& increment) {
    TaskController::Instance()->TaskPiste(tyyppi, increment);
}

void ReportTotal(TaskTyyppi tyyppi, const BigDouble& total) {
    TaskController::Instance()->TaskPiste(tyyppi, total, true);
}

}  // namespace

// -- coins and diamonds --

void Inventory::AddCoins(const BigDouble& lisays, float animKesto, float delay) {
    if (lisays.IsNaN()) {
        Log::Error("Yritettiin lisata NAN-coins!");
        return;
    }
    coins += lisays;
    coinsEarned += lisays;
    ShowChange(&UIControl::coinAnim, lisays, animKesto, delay);
    Report(TaskTyyppi::earnCoins, lisays);
    OnCoinsMuuttunut();
}

void Inventory::ConsumeCoins(const BigDouble& vahennys) {
    const BigDouble before = std::exchange(coins, AfterPaying(coins, vahennys));
    ShowChange(&UIControl::coinAnim, coins - before);
    OnCoinsMuuttunut();
}

int Inventory::Diamonds() const {
    return DataControl::SharedSave()->diamonds;
}

void Inventory::AddDiamonds(int amount, float animDuration, float delay, bool allowNegative) {
    if (!allowNegative) amount = std::max(amount, 0);
    int& diamonds = DataControl::SharedSave()->diamonds;
    diamonds = SaturatedSum(diamonds, amount);
    ShowChange(&UIControl::dimanondsAnim, amount, animDuration, delay);
}

void Inventory::ConsumeDiamonds(int amount) {
    int& diamonds = DataControl::SharedSave()->diamonds;
    amount = std::clamp(amount, 0, std::max(diamonds, 0));
    diamonds -= amount;
    int& spent = Stats().diamondsSpent;
    spent = SaturatedSum(spent, amount);
    ShowChange(&UIControl::dimanondsAnim, -amount);
    TaskController::Instance()->TaskPiste(TaskTyyppi::spendDiamonds, amount, false, {}, -1, true);
    ReportTotal(TaskTyyppi::totalDiamondsSpent, spent);
}

// -- elixir, power points, galaxy brains, employees --

int Inventory::Elixir() const {
    return SaveS::GetInt("CardUpgradeCurrency");
}

void Inventory::AddElixir(int amount, float animDuration, float animDelay) {
    SaveS::SetKey("CardUpgradeCurrency", SaturatedSum(Elixir(), amount));
    ShowChange(&UIControl::starpowerAnim, amount, animDuration, animDelay);
    Report(TaskTyyppi::earnElixir, amount);
    OnElixirChange();
}

void Inventory::ConsumeElixir(int amount) {
    SaveS::SetKey("CardUpgradeCurrency", SaturatedSum(Elixir(), -std::int64_t(amount)));
    ShowChange(&UIControl::starpowerAnim, -amount);
    Report(TaskTyyppi::spendElixir, amount);
    OnElixirChange();
}

void Inventory::AddPowerPoints(int maara) {
    powerPoints = SaturatedSum(powerPoints, maara);
    OnPowerPointsMuuttunut();
}

void Inventory::ConsumePowerPoints(int maara) {
    powerPoints = SaturatedSum(powerPoints, -std::int64_t(maara));
    OnPowerPointsMuuttunut();
}

BigDouble Inventory::GalaxyBrains() const {
    return SaveS::GetBigDouble(SavedProgress::BRAINS);
}

void Inventory::AddGalaxyBrains(const BigDouble& maara) {
    SaveS::SetKey(SavedProgress::BRAINS, GalaxyBrains() + maara);
    Stats().galaxyBrainsEarned += maara;
    ReportTotal(TaskTyyppi::brainsEarnedTotal, Stats().galaxyBrainsEarned);
    UpgradeControl::Instance()->PaivitaBrainsKerroin();
    OnGalaxyBrainsMuuttunut();
}

void Inventory::ConsumeGalaxyBrains(const BigDouble& maara) {
    SaveS::SetKey(SavedProgress::BRAINS, GalaxyBrains() - maara);
    UpgradeControl::Instance()->PaivitaBrainsKerroin();
    SaveS::SetKey(SavedProgress::BRAINS_SPENT, SaveS::GetBigDouble(SavedProgress::BRAINS_SPENT) + maara);
    OnGalaxyBrainsMuuttunut();
}

void Inventory::AddEmployees(double lisays, bool invEvent) {
    employees += lisays;
    // Only whole people count.
    const double before = std::round(Stats().workersRecruited);
    Stats().workersRecruited += lisays;
    Report(TaskTyyppi::recruitWorkers, std::round(Stats().workersRecruited) - before);
    if (invEvent) OnEmployeeMuuttunut();
}

void Inventory::ConsumeEmployees(double vahennys) {
    employees = AfterPaying(employees, vahennys).ToDouble();
    OnEmployeeMuuttunut();
}

// -- bux and explosives --

void Inventory::AddDecotokens(int maara, Rarity alatyyppi) {
    int& tokens = decotokens.at(static_cast<int>(alatyyppi));
    tokens = SaturatedSum(tokens, maara);
    OnDecotokensMuuttunut();
}

void Inventory::ConsumeDecotokens(int maara, Rarity alatyyppi) {
    int& tokens = decotokens.at(static_cast<int>(alatyyppi));
    tokens = SaturatedSum(tokens, -std::int64_t(maara));
    OnDecotokensMuuttunut();
}

void Inventory::AddBoost(int boostInd, int maara) {
    int& count = kaivosBoostit.at(boostInd);
    count = SaturatedSum(count, maara);
    if (Ref<RajahdeUI> ui = RajahdeUI::Instance()) ui->PaivitaUI();
}

void Inventory::ConsumeBoost(const Rajahde& boost) {
    AddBoost(boost.ID, -1);
}

// -- an event's own --

void Inventory::AddPickaxe(int count, PickaxeType type) {
    int& held = pickaxes.at(static_cast<int>(type));
    // He may have been given more, and keeps them.
    const int most = std::max(held, MineEventModule::ROOM_FOR_PICKAXES);
    held = std::clamp(SaturatedSum(held, count), 0, most);
    OnPickaxesChanged();
}

void Inventory::ConsumePickaxe(int count, PickaxeType type) {
    int& held = pickaxes.at(static_cast<int>(type));
    held = SaturatedSum(held, -std::int64_t(count));
    Report(TaskTyyppi::usePickaxe, count);
    OnPickaxesChanged();
}

int Inventory::Gold() const {
    return SaveS::GetInt("Trophies", 0, SaveFolder::Event);
}

void Inventory::AddGold(int amount) {
    SaveS::SetKey("Trophies", SaturatedSum(Gold(), amount), SaveFolder::Event);
    OnGoldChanged();
}

int Inventory::EventKeys() const {
    return SaveS::GetInt("EventKeys", 0, SaveFolder::Event);
}

void Inventory::AddEventKey(int amount) {
    const int keys = SaturatedSum(EventKeys(), amount);
    SaveS::SetKey("EventKeys", keys, SaveFolder::Event);
    int& most = StatsMainGame().maxKeysEarnedInEvent[DataControl::SharedSave()->activeEvent];
    most = std::max(most, keys);
    TaskController::Instance()->TaskPiste(TaskTyyppi::reachKeys, keys, true, {}, -1, true);
    OnEventKeysChanged();
    Analytics::TotalKeysEvent(keys);
}

void Inventory::EnableNoAds() {
    if (AdManager::NoAds()) {
        Log::Warning("Pelaajalle on jo aktivoitu NoAds!");
        return;
    }
    DataControl::SharedSave()->noAds = true;
    AdManager::ResetAdsWatched(AdType::salkku);
    AdManager::ResetAdsWatched(AdType::boostboy);
    DataControl::PC().SaveEssentials();
    NoAdsPurchased();
    ModalWindow::Show(Localization::FromKey("remove ads activated"), "",
                      HaeRewardAliasData(RewardType::noAds)->paakuva);
    Report(TaskTyyppi::watchVideos, 20);
}

bool OnkoVaraa(const BigDouble& hinta) {
    return CanPay(DataControl::Inventory().Coins(), hinta);
}
