#include "events/mine/PickaxeLoader.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "economy/UpgradeControl.h"
#include "engine/app/Log.h"
#include "events/EventsData.h"
#include "events/mine/AbilityType.h"
#include "events/mine/PickaxesData.h"
#include "foundation/time/IntervalTimer.h"
#include "tasks/pass/VipPassControl.h"

namespace {

constexpr int MORE_WITH_PREMIUM_PASS = 3;

}  // namespace

PickaxeLoader::PickaxeLoader(const Ref<Entity>& owner, double startTime, float intervalTime)
    : timer(IntervalTimer::StartAfter(startTime, intervalTime)) {
    timer->autoPassTime = true;
    timer->OnInterval = {owner, [] {
                             Log::Info("OnTimerInterval MaxCapacityReached: {}", IsMaxCapacityReached());
                             if (!IsMaxCapacityReached()) DataControl::Inventory().AddPickaxe(1, PickaxeType::common);
                         }};
    timer->SpeedMultiplier = UpgradeControl::Instance()->AbilityPickaxeLoadSpeed;
    UpgradeControl::Instance()->OnAbilityActiveChange.Add(owner, [this](AbilityType, bool) {
        timer->SpeedMultiplier = UpgradeControl::Instance()->AbilityPickaxeLoadSpeed;
    });
    DataControl::Inventory().OnPickaxesChanged.Add(owner, [this] { CheckTimerState(); });
    CheckTimerState();
}

bool PickaxeLoader::IsRunning() const {
    return !timer->IsPaused();
}

double PickaxeLoader::TimeLeft() const {
    return timer->TimeLeft();
}

int PickaxeLoader::MaxLoadedPickaxeCapacity() {
    return DataControl::EventsData().pickaxes->pickaxeMaxLoadedCapacity +
           (VipPassControl::IsPremiumActive() ? MORE_WITH_PREMIUM_PASS : 0);
}

bool PickaxeLoader::IsMaxCapacityReached() {
    return DataControl::Inventory().CommonPickaxes() >= MaxLoadedPickaxeCapacity();
}

void PickaxeLoader::CheckTimerState() {
    timer->PauseTimer(IsMaxCapacityReached());
}
