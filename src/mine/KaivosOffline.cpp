// What the mine does while the player is away, or in the blink of a time warp: the same work as ever, in a few large
// steps.

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "economy/UpgradeControl.h"
#include "engine/app/Log.h"
#include "mine/Kaivos.h"
#include "mine/LevelContentCap.h"
#include "mine/MineData.h"
#include "mine/OreStats.h"
#include "mine/world/MineCart.h"
#include "shop/Analytics.h"
#include "tasks/TutorialControl.h"

namespace {

constexpr float TUTORIAL_STEP_OF_MINERS = 1.72f;
// The miners notice a new ore that much later.
constexpr double SECONDS_LOST_EACH_TRIP = 0.05;
constexpr int MOST_STEPS = 1000;

}  // namespace

MultioreResult Kaivos::PassTimeAndGetOfflineMoney(double seconds, double adBoostTimePassed, double autobuyTimePassed,
                                                  bool usedTimewarp) {
    if (TutorialControl::MaxSuoritettuKohta() < TUTORIAL_STEP_OF_MINERS) {
        Log::Warning("Tutorialkohtaa 1.72 ei suoritettu, kaivos ei etene offlinessa!");
        return {};
    }
    UpgradeControl& upgrades = *UpgradeControl::Instance();
    const int startLevel = level->Level();
    const int oresOfTrip = std::max(1, upgrades.multioremineCap);
    const double trip = MineCart::ShortestTrip() + SECONDS_LOST_EACH_TRIP;

    double left = usedTimewarp ? seconds : std::clamp(seconds, 0.0, upgrades.Offlineaika());
    // A boost that still runs multiplies everything by itself.
    double boostedLeft = upgrades.AdBoostAikaaJaljella() > 0 ? 0 : std::clamp(adBoostTimePassed, 0.0, left);
    double autobuyLeft = std::clamp(autobuyTimePassed, 0.0, left);
    if (autobuyLeft > 5) upgrades.Autobuy();
    BigDouble dps = upgrades.DPS();
    if (dps <= 0) return {};

    HoldOres();
    if (oreStats) {
        const double secondsOfOre = (oreStats->HPLeft() / dps).ToDouble();
        const BigDouble damage = BigDouble::Min(dps * left, CurrentOreHPLeft());
        ForceOreToGround();
        for (double* time : {&left, &boostedLeft, &autobuyLeft}) *time -= secondsOfOre;
        DealDamage(damage, DamageType::AutoMiner, -1, false);
    }

    const double autobuyInterval = std::max(5.0, autobuyLeft / 20);
    double untilAutobuy = autobuyInterval;
    double unused = 0;  // of the step before
    MultioreResult total;
    for (int i = 1; left > 1; ++i) {
        if (i >= MOST_STEPS) {
            Analytics::Log(
                fmt::format("PassTimeAndGetOfflineMoney failed to terminate. Reached {} iterations", MOST_STEPS));
            break;
        }
        double step = left;
        if (boostedLeft > 0) step = std::min(step, boostedLeft);
        const bool buysUpgrades = autobuyLeft > 0;
        if (buysUpgrades) step = std::min(step, untilAutobuy);
        const double time = unused + step;
        const int mostOres = BigDouble(std::floor(time / trip) * oresOfTrip).ToInt();
        MultioreResult mined = MineMultioresByDmgSurplus(dps * time, mostOres, true, true, false);
        const double used = double(mined.oresMined) / oresOfTrip * trip + (mined.damageDealt / dps).ToDouble();
        unused = std::max(time - used, 0.0);
        if (boostedLeft > 0) mined.coins *= UpgradeControl::AdBoostKerroin();
        total = total + mined;
        for (double* budget : {&left, &boostedLeft, &autobuyLeft, &untilAutobuy}) *budget -= time;
        if (buysUpgrades && untilAutobuy <= 0) {
            DataControl::Inventory().AddCoins(total.coins);
            total.coins = 0;
            untilAutobuy = autobuyInterval;
            upgrades.Autobuy();
            dps = upgrades.DPS();
        }
    }

    OnOresMined(total.oresMined);
    if (level->Level() > startLevel) OnLevelsUp(level->Level() - startLevel);
    total.coins *= DataControl::MineData().offlineArtifactMultiplier;
    if (usedTimewarp && total.coins < promisedTimewarpEarnings) {
        total.coins = std::exchange(promisedTimewarpEarnings, 0);
        Log::Info("Timewarp earnings set to promised minimum");
    }
    ReleaseOres();
    return total;
}
