// How far the mine is kept from freezing.

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "economy/UpgradeControl.h"
#include "mine/data/MineData.h"
#include "progression/PrestigeAliakset.h"
#include "tasks/TaskController.h"
#include "world/industries/KarttaObjAliakset.h"

void Inventory::AddFlames(const BigDouble& flames, bool extraFlames) {
    (extraFlames ? liekkiYlimaaraiset : liekkiKarttaUpgradet) += flames;
    RefreshMaxUnfrozenLevel();
    OnFlamesChanged();
    TaskController::Instance()->TaskPiste(TaskTyyppi::reachTemperature, NykyinenLampotila(), true);
    TaskController::Instance()->TaskPiste(TaskTyyppi::getFlamesTotal, Liekkipoints(), true);
    OnLampotilaMuuttunut();
}

void Inventory::ResetFlames() {
    liekkiKarttaUpgradet = liekkiYlimaaraiset = 0;
    OnFlamesChanged();
    OnLampotilaMuuttunut();
}

void Inventory::PaivitaKartanLiekitVastaamaanKarttaa() {
    liekkiKarttaUpgradet =
        KarttaObjAliakset::Instance().TotalLiekkimaaraUpgradeilla(UpgradeControl::LataaJaHaeKarttaUpgradejenLvls());
}

void Inventory::RefreshMaxUnfrozenLevel() {
    const MineData& mine = DataControl::MineData();
    if (mine.freezingDisabled || !mine.FreezingData()) {
        maxUnfrozenLevel = 1 << 30;
        return;
    }
    // The level that the player stands on may be frozen; those he has passed never are.
    maxUnfrozenLevel =
        std::max(DataControl::PC().MineLevel() - 1, mine.MaxUnfrozenLevelWithFlameAmount(Liekkipoints()));
}

float Inventory::NykyinenLampotilaPr() const {
    const float withoutFlames = 2.0f * DataControl::MineData().MaxUnfrozenLevelWithFlameAmount(0);
    const float hottest = DataControl::PrestigeAliakset().HaePrestigenAlias().PrestigeLampotila();
    return (static_cast<float>(NykyinenLampotila()) - withoutFlames) / (hottest - withoutFlames);
}
