// Protests before the office.

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "engine/numbers/Random.h"
#include "foundation/time/IntervalTimerRandom.h"
#include "progression/UnlockPoints.h"
#include "world/camera/CameraControl.h"
#include "world/people/Mielenosoitus.h"
#include "world/street/Spawner.h"

namespace {

bool IsOfficeInView() {
    return DataControl::PC().paikkatila == Paikkatilat::Tehdas && CameraControl::Instance()->IsAt(SwipePoint::Office);
}

}  // namespace

void Spawner::StartProtestTimer() {
    if (PeliControl::IsEvent) return;
    mielenosoitusTimer = IntervalTimerRandom::StartAfter(Random::Range(3.0f, 1800.0f), MinMax(720, 3400));
    mielenosoitusTimer->OnInterval = {this, &Spawner::SpawnMielenosoitus};
}

void Spawner::SpawnMielenosoitus() {
    if (PeliControl::IsEvent) return;
    if (mielenosoitusTulossa.IsRunning() || World::Find<Mielenosoitus>()) {
        Log::Info("Ei spawnattu mielenosoitusta, koska sellainen on jo olemassa");
    } else if (!DataControl::UnlockPoints().officeView.IsUnlocked()) {
        Log::Info("Ei olla avattu toimistoa, ei spawnata mielenosoitusta!");
    } else {
        mielenosoitusTulossa = StartRoutine(GatherProtesters());
    }
}

// They are simply there when the player comes by.
Routine<> Spawner::GatherProtesters() {
    while (IsOfficeInView()) co_await Seconds(1);
    constexpr int protesters = 7;
    mielenosoitusObj.Make(muutSpawnatutParent)->Init(protesters);
}
