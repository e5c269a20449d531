#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "economy/UpgradeControl.h"
#include "engine/objects/GameObject.h"
#include "engine/render/ParticleSystem.h"
#include "events/mine/Ability.h"
#include "events/mine/AbilityData.h"
#include "events/mine/AbilityEarthquake.h"
#include "events/mine/AbilityExplosivePickaxes.h"
#include "events/mine/AbilityTimersUI.h"
#include "foundation/time/Timer.h"
#include "mine/Kaivos.h"
#include "mine/OreStats.h"
#include "mine/world/OreObj.h"
#include "progression/cards/Card.h"
#include "tests/GameHarness.h"
#include "tests/events/EnterEvent.h"

namespace {

using enum AbilityType;

const std::string ROWS = "UI/Windows/Mine Shop/Panel/Body/Abilities/Rows/";

std::vector<std::string> Strip(GameHarness& game) {
    std::vector<std::string> shown;
    for (const auto& entry : game.Find("UI/Hud/Abilities").GetAllBelow<AbilityTimerUIObj>()) {
        shown.push_back(entry->Object().Name());
    }
    return shown;
}

}  // namespace

TEST(AbilitiesOnScreen, AreOpenedByTheirCardStartedAndSeenAtWork) {
    GameHarness game({.scene = "Peli"});
    EnterEvent(game);
    game.Run(2);
    game.Tap("UI/Hud/Panel/Mine Shop");
    game.Run(0.5);
    game.Tap("Tabs/Abilities");
    game.Run(0.5);
    const std::string coffee = ROWS + "minerSpeed/";
    EXPECT_TRUE(game.Find(coffee + "Locked").Shown());
    game.Tap("UI/Windows/Mine Shop/Panel/Close");
    game.Run(0.5);

    const AbilityData& data = DataControl::AbilitiesData().GetAbility(minerSpeed);
    DataControl::Inventory().AddCard(data.GetLinkedCard()->ID, 1);
    game.Tap("UI/Hud/Panel/Mine Shop");
    game.Run(0.5);
    game.Tap(coffee + "Use");
    game.Run(0.5);
    EXPECT_TRUE(game.Find(coffee + "Active").Shown());
    EXPECT_EQ(Strip(game), std::vector<std::string>{"minerSpeed"});

    UpgradeControl::Instance()->ActiveAbilities.at(0).timer->SetTime(0.1);
    game.Run(1.5);
    EXPECT_TRUE(game.Find(coffee + "Cooling").Shown());
    EXPECT_TRUE(Strip(game).empty());
    UpgradeControl::Instance()->CooldownAbilites.at(0).timer->SetTime(0.1);
    game.Run(0.5);
    EXPECT_TRUE(game.Find(coffee + "Use").Shown());
}

TEST(AbilitiesOnScreen, ThoseThatAreCountedStayUntilTheLastIsUsed) {
    GameHarness game({.scene = "Peli"});
    EnterEvent(game);
    UpgradeControl* upgrades = &*UpgradeControl::Instance();
    upgrades->StartAbility(explosivePickaxes);
    upgrades->StartAbility(earthquake);
    upgrades->EarthquakeAbility.ActivateEarthquake(5);
    upgrades->OnAbilityActiveChange(earthquake, true);
    EXPECT_EQ(Strip(game), (std::vector<std::string>{"explosivePickaxes", "earthquake"}));
    upgrades->ExplosivePickaxesAbility.UseExplosivePickaxe();
    upgrades->ExplosivePickaxesAbility.SetExplosivePickaxes(12);
    EXPECT_EQ(game.Print("Hud/Abilities/explosivePickaxes/Time.Text.text").Text(), "x12") << "called again";
    while (upgrades->ExplosivePickaxesAbility.CanUse()) upgrades->ExplosivePickaxesAbility.UseExplosivePickaxe();
    game.Run(1);
    EXPECT_EQ(Strip(game), std::vector<std::string>{"earthquake"});

    // What the earth has cracked is still there after a restart.
    const int cracked = upgrades->EarthquakeAbility.OresLeft();
    game.Restart();
    EnterEvent(game);
    EXPECT_LE(UpgradeControl::Instance()->EarthquakeAbility.OresLeft(), cracked);
    EXPECT_EQ(Strip(game), std::vector<std::string>{"earthquake"});
}

TEST(AbilitiesOnScreen, ARichOreSparklesAsLongAsItPaysMore) {
    GameHarness game({.scene = "Peli"});
    EnterEvent(game);
    game.Run(2);
    Kaivos& mine = DataControl::Kaivos();
    UpgradeControl::Instance()->StartAbility(multiOreChance);
    for (int ores = 0; !mine.oreStats->IsMultioreAbilityOre && ores < 50; ++ores) {
        mine.DealDamage(mine.CurrentOreHPLeft(), DamageType::Cheat, -1, false);
        game.Run(1);
    }
    ASSERT_TRUE(mine.oreStats->IsMultioreAbilityOre);
    const Ref<ParticleSystem> sparkle = mine.currentOre->Object().Find("Body/Sparkle")->Get<ParticleSystem>();
    EXPECT_TRUE(sparkle->IsPlaying());
    UpgradeControl::Instance()->ActiveAbilities.at(0).timer->SetTime(0.1);
    game.Run(2);
    EXPECT_FALSE(sparkle->IsPlaying());
}
