#include "mine/pit/PowerMeterControl.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "mine/Kaivos.h"
#include "mine/data/FreezingData.h"
#include "mine/data/MineData.h"
#include "tasks/stats/Achievements.h"

DEFINE_COMPONENT(PowerMeterControl)

void PowerMeterControl::Init() {
    if (PeliControl::IsEvent) return;
    DataControl::Inventory().OnFlamesChanged.Add(this, &PowerMeterControl::RefreshFlameMeterState);
    DataControl::Kaivos().OnLevelsUp.Add(this, &PowerMeterControl::OnMineLevelsUp);
    RefreshFlameMeterState();
    CallLater(&PowerMeterControl::CheckStatsNotifications, 0.1f, 5);
}

void PowerMeterControl::RefreshFlameMeterState() {
    const FlameMeterData meter = DataControl::MineData().GetFlameMeterData();
    const FlameMeterState now = meter.IsFrozen() ? FlameMeterState::Frozen
                                : meter.IsFull() ? FlameMeterState::Full
                                                 : FlameMeterState::Normal;
    if (now == state) return;
    const FlameMeterState before = std::exchange(state, now);
    if (now == FlameMeterState::Frozen) OnMittariJaassa();
    if (now == FlameMeterState::Full) OnMittariTaynna();
    if (before == FlameMeterState::Frozen) OnMittariJaaLoppu();
    if (before == FlameMeterState::Full) OnMittariTaynnaLoppu();
}

void PowerMeterControl::CheckStatsNotifications() {
    const int count = Achievements::UnclaimedCount();
    if (std::exchange(edellinenLunastamattomatCount, count) != count) OnAchievementsLunastamattomatMuuttunut();
}
