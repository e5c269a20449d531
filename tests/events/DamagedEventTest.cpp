// What becomes of a player whose event's save says what can't be: it was damaged, or he has written in it.

#include <limits>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/save/SaveS.h"
#include "core/save/SavedProgress.h"
#include "economy/UpgradeControl.h"
#include "events/mine/Ability.h"
#include "events/mine/AbilityData.h"
#include "events/mine/AbilityFreePurchases.h"
#include "events/mine/MineEventModule.h"
#include "events/wheel/FortuneWheelSpinLoader.h"
#include "mine/Kaivos.h"
#include "mine/MineshaftSaveData.h"
#include "tests/GameHarness.h"
#include "tests/events/EnterEvent.h"
#include "world/background/BackgroundController.h"

namespace {

constexpr auto NO_ABILITY = static_cast<AbilityType>(77);

void DamageSave(int number) {
    SaveS::SetKey(SavedProgress::MINE_LEVEL, number);
    SaveS::SetKey("LevelLengths", "5");
    SaveS::SetKey("EventKeys", number);
    SaveS::GetFile<MineshaftSaveData>(MineshaftSaveData::FILE_NAME)->currentPlanetRewards[1] = nullptr;
    auto pickaxes = SaveS::GetFile<PickaxesSaveData>("PickaxesData");
    pickaxes->currentPickaxeType = static_cast<PickaxeType>(number);
    pickaxes->currentPickaxeDurabilityLeft = pickaxes->coinPurchases = pickaxes->redeemedMilestones = number;
    pickaxes->loaderTimeLeft = number;
    auto wheel = SaveS::GetFile<FortuneWheelSaveData>("FortuneWheelSave");
    wheel->loadedSpins = wheel->owedCell = number;
    wheel->loaderTimeLeft = number;
    auto abilities = SaveS::GetFile<AbilitiesSaveData>("Abilities");
    abilities->activeAbilities = {{NO_ABILITY, 5}};
    abilities->cooldownAbilities = {{NO_ABILITY, 5}, {AbilityType::minerSpeed, static_cast<double>(number)}};
    abilities->FreePurchases = {{"sold long ago", 3}};
    abilities->earthquakeOresLeft = number;
    SaveS::SerializeFiles(true);
}

}  // namespace

TEST(DamagedEvent, IsPlayedOnAndPaid) {
    for (const int number : {-5, std::numeric_limits<int>::max()}) {
        SCOPED_TRACE(number);
        GameHarness game({.scene = "Peli"});
        game.SetFrameRate(10);
        EnterEvent(game);
        DamageSave(number);
        game.Kill();
        EnterEvent(game);
        game.Run(1);
        ASSERT_TRUE(*PeliControl::IsEvent);

        const UpgradeControl& upgrades = *UpgradeControl::Instance();
        const double cooldown = DataControl::AbilitiesData().GetAbility(AbilityType::minerSpeed).cooldown;
        ASSERT_LE(upgrades.CooldownAbilites.size(), 1u);
        for (const Ability& ability : upgrades.CooldownAbilites) EXPECT_LE(ability.timer->TimeLeft(), cooldown);
        EXPECT_EQ(upgrades.FreePurchasesAbility.TotalFreePurchasesLeft(), 0) << "of what isn't for sale";
        const MineEventModule& mine = *DataControl::Kaivos().eventModule;
        EXPECT_FALSE(mine.CurrentPickaxe());
        EXPECT_LE(mine.Loader().TimeLeft(), MineEventModule::Pickaxes().pickaxeLoadInterval);
        EXPECT_EQ(mine.GetCurrentCoinPurchase() != nullptr, number < 0);
        EXPECT_GE(BackgroundController::Instance()->WheelSpinLoader()->LoadedSpins(), 0);

        ChangeGame(game, false);
        DataControl::PC().EndCurrentEvent(true, false);
        EXPECT_EQ(DataControl::SharedSave()->finishedEvents.size(), 1u);
    }
}
