#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "economy/UpgradeControl.h"
#include "economy/skills/SkillTreeControl.h"
#include "mine/Kaivos.h"
#include "mine/MineValues.h"
#include "mine/data/MineShopData.h"
#include "progression/PrestigeAliakset.h"
#include "tests/GameHarness.h"
#include "world/industries/MapUpgrade.h"

namespace {

struct Multiplier {
    const char* name;
    std::function<BigDouble()> read;
};

std::vector<Multiplier> AllMultipliers() {
    std::vector<Multiplier> all;
    const auto ofHub = [&](const char* name, auto member) {
        all.push_back({name, [member] { return BigDouble((*UpgradeControl::Instance()).*member); }});
    };
    const auto ofMine = [&](const char* name, auto member) {
        all.push_back({name, [member] { return BigDouble((*DataControl::Kaivos().mineValues).*member); }});
    };
#define HUB(member) ofHub(#member, &UpgradeControl::member)
#define MINE(member) ofMine(#member, &MineValues::member)
    // Epic upgrades.
    HUB(pelinMultiplier), HUB(powerupBalloonCoins), HUB(adBoostExtraMinutes), HUB(artifactKerroin), HUB(offlineaika);
    HUB(passersbyCoins), HUB(obsidianHeikennysKerroin), HUB(kaivoskauppaAlennus), HUB(karttakauppaAlennus);
    HUB(criticalKerroin), HUB(diamondUpgradeBrainsProfitMultiplier), HUB(brainResetBonusMultiplier);
    // Planets, galaxy brains and what they improve, milestones.
    HUB(prestigeProfitMultiplier), HUB(brainsKerroin);
    HUB(galaxyBrainOreWeakeningMultiplier), HUB(galaxyYleisProfitBoost), HUB(multioremineCap);
    HUB(explosiveEfficiencyMultiplier);
    // Skills.
    HUB(tapFrenzyMultiplier), HUB(tfDynamiteChance), HUB(tfDroneMultiplier), HUB(tfDestroyBlockHP);
    HUB(tfFlamesChance), HUB(dividendDiscoSpeedIncrease), HUB(ddKolikonMultiplier), HUB(ddTimanttiTNLisa);
    HUB(minerManiaMultiplier), HUB(mmProfitMultiplierLisa), HUB(mmObsidianMultiplier), HUB(holyMineralsMultiplier);
    HUB(hmCoinShowerCoinCount), HUB(hmPassersByCoins), HUB(hmArtifactTNIncrease), HUB(saleMultiplier);
    HUB(ssOreHPDecrease), HUB(ssReserveBoost), HUB(autoTapPerS), HUB(atDamageBoost), HUB(atCartSpeed);
    HUB(atExtraCoinsTn), HUB(atExtraCoinsAmount);
    // The mine's upgrades, and its miners' looks.
    MINE(MinerDamageTotal), MINE(AllMinerDPS), MINE(TapDamage), MINE(TapCriticalChance), MINE(TapMultiplier);
    MINE(OreValueUpgradeMultiplier);
#undef HUB
#undef MINE
    all.push_back({"power-up time", [] {
                       return BigDouble(
                           DataControl::Kaivos().mineValues->GetTotalTimeBonusOfPowerup(PowerupTyyppi::touchboost));
                   }});
    all.push_back({"looks", [] {
                       BigDouble sum;
                       for (float looks : DataControl::Kaivos().mineValues->skinDamageMultipliers) sum += looks;
                       return sum;
                   }});
    all.push_back({"flames", [] { return DataControl::Inventory().Liekkipoints(); }});
    all.push_back({"advertisement", [] { return BigDouble(UpgradeControl::Instance()->AdBoostKerroinJosPaalla()); }});
    return all;
}

// Whatever can be had by now.
void GetEverything() {
    Inventory& inventory = DataControl::Inventory();
    Kaivos& mine = DataControl::Kaivos();
    UpgradeControl& hub = *UpgradeControl::Instance();
    inventory.AddGalaxyBrains(20);
    for (const BrainsUpgradeData& upgrade : DataControl::PrestigeAliakset().brainUpgrades) {
        inventory.AddGalaxyBrainsUpgrade(upgrade);
    }
    for (const GalaxyMilestoneData& milestone : DataControl::PrestigeAliakset().galaxymilestonet) {
        inventory.AddGalaxyMilestone(milestone);
    }
    for (const auto& upgrade : mine.diamondUpgrades) {
        upgrade->AddLevel();
        mine.OnTimanttiUpgradeOstettu(*upgrade);
    }
    for (SkillTreeNode* skill : SkillTreeControl::Instance()->AllNodes()) skill->AddLevel();
    for (const auto& upgrade : mine.mineUpgrades) {
        upgrade->AddLevel();
        mine.OnMineUpgradePurchased(*upgrade);
    }
    for (const AutominerinHahmoSetup& miner : DataControl::MineShopData().autominerhahmot) {
        inventory.AddAutominerSkin(miner.skins.back().ID);
    }
    mine.mineValues->UpdateSkinDamageMultipliers();
    mine.mineValues->CalculateAll();
    for (const auto& industry : hub.mapUpgrades) {
        inventory.AddFlames(industry->GetLiekkiKertyma(5), false);
        industry->AddLevels(5, false);
    }
    hub.AloitaAdBoost();
}

}  // namespace

TEST(Multipliers, SurviveARestart) {
    GameHarness game({.scene = "Peli"});
    game.Run(1);
    const std::vector<Multiplier> multipliers = AllMultipliers();
    std::vector<BigDouble> ofNewPlayer, before;
    for (const Multiplier& multiplier : multipliers) ofNewPlayer.push_back(multiplier.read());
    DataControl::PC().SetPrestige(2);
    game.Restart();
    game.Run(1);
    GetEverything();
    for (const Multiplier& multiplier : multipliers) before.push_back(multiplier.read());
    game.Restart();
    game.Run(1);
    for (std::size_t i = 0; i < multipliers.size(); ++i) {
        EXPECT_NE(before[i], ofNewPlayer[i]) << multipliers[i].name << " has a source, but nothing changes it";
        EXPECT_NEAR((multipliers[i].read() / before[i]).ToDouble(), 1, 1e-5) << multipliers[i].name;
    }
}
