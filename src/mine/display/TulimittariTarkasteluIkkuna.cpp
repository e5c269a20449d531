#include "mine/display/TulimittariTarkasteluIkkuna.h"

#include <algorithm>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/WindowType.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/objects/SceneObjects.h"
#include "foundation/texts/FormatExtensions.h"
#include "mine/Kaivos.h"
#include "mine/data/FreezingData.h"
#include "mine/data/MineData.h"
#include "ui/UIControl.h"
#include "ui/rewards/ValuuttaIncrementAnim.h"

DEFINE_COMPONENT(TulimittariTarkasteluIkkuna)

void TulimittariTarkasteluIkkuna::Init() {
    CustomWindow::Init();
    DataControl::Kaivos().OnLevelsUp.Add(this, &TulimittariTarkasteluIkkuna::Refresh);
    DataControl::Inventory().OnFlamesChanged.Add(this, &TulimittariTarkasteluIkkuna::Refresh);
    totalLiekkiTeksti->InitValuutta(DataControl::Inventory().Liekkipoints());
    Refresh();
}

void TulimittariTarkasteluIkkuna::Refresh() {
    const MineData& mine = DataControl::MineData();
    const FlameMeterData meter = mine.GetFlameMeterData();
    lvlsToIceteksti->SetText(Format(std::max(mine.LevelsTillIce(), 1)));
    totalLiekkiTeksti->SeuraaValuuttaa(0.8f);
    // Where nothing can freeze yet, the freezing point lies below zero.
    neededText->SetText("§" + Format(BigDouble::Max(BigDouble::Ceiling(meter.freezingPoint), 0)));
    frozenObjt->SetActive(meter.IsFrozen());
    eiFrozenObjt->SetActive(!meter.IsFrozen());
    const UIIkkunaAlias& industries = *UIControl::Instance()->HaeVastaavaAlias(WindowType::industriesShop);
    wayToIndustries->SetActive(industries.lukittuSetup.Tila() == LockedState::Open);
    const bool isMax = DataControl::Kaivos().IsMaxLevel();
    SetAllGameObjects(enableAtMaxLevel, isMax);
    if (isMax) SetAllGameObjects(disableAtMaxLevel, false);
}
