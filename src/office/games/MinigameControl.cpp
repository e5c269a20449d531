#include "office/games/MinigameControl.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/data/Define.h"
#include "office/games/AutopeliManager.h"
#include "ui/CustomWindow.h"
#include "ui/UIControl.h"
#include "ui/rewards/CoinSplash.h"

DEFINE_COMPONENT(MinigameControl)

void MinigameControl::Init() {
    StartRoutine(MaksaJaanytReward());
}

Routine<> MinigameControl::MaksaJaanytReward() {
    if (!AutopeliManager::OnkoMaksamatonReward()) co_return;
    co_await UIControl::Instance()->WaitForPlayer();
    // He may have driven again before, and got both together.
    if (!AutopeliManager::OnkoMaksamatonReward()) co_return;
    CoinSplash::Aloita(AutopeliManager::OtaMaksamatonReward(), {0.5f, 0.5f}, -1, true);
}
