// What the player has bought for the mine.

#include "core/DataControl.h"
#include "core/save/SaveS.h"
#include "economy/UpgradeControl.h"
#include "economy/shop/MineShopUI.h"
#include "economy/skills/SkillTreeControl.h"
#include "mine/Kaivos.h"
#include "mine/MineValues.h"
#include "mine/data/MineData.h"
#include "mine/data/MineShopData.h"
#include "mine/display/SlidingNotificationUI.h"
#include "mine/world/TyoukkoControl.h"
#include "tasks/TaskController.h"
#include "tasks/tutorial/TutorialControl.h"

namespace {

std::string SaveKeyOf(const DiamondUpgradeData& upgrade) {
    return "TimanttiUpgrade_" + upgrade.ID;
}

}  // namespace

const MineShopData& Kaivos::MineShopData() const {
    return DataControl::MineShopData();
}

void Kaivos::LoadUpgrades() {
    mineValues = std::make_unique<MineValues>(MineShopData());
    mineValues->UpdateSkinDamageMultipliers();
    if (tyoukkoControl) tyoukkoControl->Init();
    for (const MineUpgradeData& data : MineShopData().mineUpgradeData) {
        int lvl = std::clamp(SaveS::GetInt(MineUpgradeData::SaveKeyOf(data.ID)), 0, data.LevelContent().MaxLvl());
        mineUpgrades.push_back(std::make_shared<MineShopUpgrade>(data, lvl));
        mineUpgradesOfTier[data.tier].push_back(mineUpgrades.back());
        ApplyEffect(data, lvl);
    }
    mineValues->CalculateAll();
    for (const DiamondUpgradeData& data : MineShopData().timanttiUpgradet) {
        int lvl = std::clamp(SaveS::GetInt(SaveKeyOf(data)), 0, data.LevelContent().MaxLvl());
        diamondUpgrades.push_back(std::make_shared<MineShopDiamondUpgrade>(data, lvl));
    }
    UpgradeControl::Instance()->PaivitaTimanttikertoimet();
}

void Kaivos::ApplyMineUpgradeEffect(const MineUpgradeData& upgrade, int lvl) {
    ApplyEffect(upgrade, lvl);
    UpgradeControl::Instance()->InvokeCPSChangeEvent();
}

void Kaivos::ApplyEffect(const MineUpgradeData& upgrade, int lvl) {
    const BigDouble etu = upgrade.LevelContent().GetLevelInfo(lvl).etu;
    const MineUpgradeTypeData& type = *upgrade.typeData;
    const int place = static_cast<int>(&upgrade - MineShopData().mineUpgradeData.data());
    const int order = MineShopData().UpgradenJarjestysNro(type.tyyppi, place);
    switch (type.tyyppi) {
        case MineUpgradeType::minerDamage:
            mineValues->UpdateMinerDamage(order, etu);
            if (lvl >= 1 && type.autominerasetukset.autominerHahmo && tyoukkoControl) {
                tyoukkoControl->SpawnMinerIfNew(type.autominerasetukset, order);
            }
            break;
        case MineUpgradeType::tapUpgrade:
            mineValues->UpdateTapDamage(order, etu);
            break;
        case MineUpgradeType::allMinerDamage:
            mineValues->UpdateAllMinerDPS(order, etu);
            break;
        case MineUpgradeType::oreValueUpgrade:
            mineValues->UpdateOreValueUpgradeMultiplier(order, etu.ToFloat());
            break;
        case MineUpgradeType::tapCriticalChance:
            mineValues->UpdateTapCriticalChance(order, etu.ToFloat());
            break;
        case MineUpgradeType::powerupTimeBonus:
            mineValues->UpdatePowerupTimeBonus(order, etu.ToFloat());
            break;
        case MineUpgradeType::tapUpgradeMultiplier:
            mineValues->UpdateTapMultiplier(order, etu.ToFloat());
            break;
        case MineUpgradeType::notDefined:
            break;
    }
}

void Kaivos::UpdateAllMineUpgradeValues() {
    for (const auto& upgrade : mineUpgrades) ApplyEffect(upgrade->data, upgrade->Level());
    UpgradeControl::Instance()->InvokeCPSChangeEvent();
}

void Kaivos::OnMineUpgradePurchased(MineShopUpgrade& upgrade) {
    SaveS::SetKey(MineUpgradeData::SaveKeyOf(upgrade.data.ID), upgrade.Level());
    ApplyMineUpgradeEffect(upgrade.data, upgrade.Level());
    const auto& all = MineShopData().mineUpgradeData;
    if (&upgrade.data == &all.at(0)) TutorialControl::SuoritaNykyinenKohtaJosOllaanSiina(TutorialStep::buyStrongerTaps);
    if (&upgrade.data == &all.at(1)) TutorialControl::SuoritaNykyinenKohtaJosOllaanSiina(TutorialStep::hireMiner);
    TaskController::Instance()->TaskPiste(TaskTyyppi::upgradeKaivosUpgradeToLevel, upgrade.Level(), true,
                                          upgrade.data.ID);
    OnMineUpgradePurchase(upgrade);
}

void Kaivos::OnTimanttiUpgradeOstettu(MineShopDiamondUpgrade& upgrade) {
    SaveS::SetKey(SaveKeyOf(upgrade.data), upgrade.Level());
    UpgradeControl& upgrades = *UpgradeControl::Instance();
    upgrades.PaivitaTimanttikertoimet();
    upgrades.InvokeCPSChangeEvent();
}

void Kaivos::SetOreHPAndValueMultipliers(int ofLevel) {
    const MineData& mine = DataControl::MineData();
    mineValues->UpdateOreHPLevelMultiplier(mine.LevelinBlockvahvuuskasvu(ofLevel));
    mineValues->UpdateOreValueLevelMultiplier(mine.LevelinBlockarvokasvu(ofLevel));
}

void Kaivos::RefreshUnlockedAutominers() {
    for (const MineUpgradeData* upgrade : MineShopData().HaeTyypinUpgradet(MineUpgradeType::minerDamage)) {
        const AutominerHahmoAsetukset& miner = upgrade->typeData->autominerasetukset;
        if (miner.autominerHahmo && upgrade->IsUnlocked()) unlockedAutominers.insert(miner.targetAutominer);
    }
}

void Kaivos::OnSkillTreeUnlocked() {
    for (const char* key : {SkillTreeControl::UNLOCKED_KEY, MineShopUI::NEWS_KEY, SkillTreeControl::NEW_TREES_KEY}) {
        SaveS::SetKey(key, 1);
    }
    SlidingNotificationUI::NaytaYleisIlmoitus("SkillTree");
}

void Kaivos::CheatUpgrade(int upgradeInd, int levelsToAdd) {
    MineShopUpgrade& upgrade = *mineUpgrades.at(upgradeInd);
    upgrade.AddLevels(levelsToAdd, false);
    OnMineUpgradePurchased(upgrade);
}
