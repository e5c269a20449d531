#include "world/street/RahaAuto.h"

#include "animation/LiikeAnimaatio.h"
#include "animation/RotationAnimaatio.h"
#include "engine/data/Define.h"
#include "engine/render/Camera.h"
#include "foundation/lists/RandomPicks.h"
#include "sound/MusicManager.h"
#include "world/people/OhikulkijatControl.h"
#include "world/street/Spawner.h"
#include "world/street/SpawnerData.h"

DEFINE_COMPONENT(RahaAuto)

void RahaAuto::InitJaKaynnistaArvoilla(bool vasToOikealle) {
    OhittavaAutoToiminta::InitJaKaynnistaArvoilla(vasToOikealle);
    liikeAnim->OnAnimaatioPaadyssa.Add(this, &RahaAuto::OnRahaAutoPaadyssa);
    constexpr float beyondTheWalkers = 3, secondsUntilHeard = 5;
    const MinMax walkers = OhikulkijatControl::WalkingAreaX();
    heittorajatX = {walkers.min - beyondTheWalkers, walkers.max + beyondTheWalkers};
    StartRoutine(Heittele());
    StartRoutine(Toottaa());
    MusicManager::Instance()->PlaySoundWithDelay("CarStart", secondsUntilHeard);
}

// Calls the player as soon as he can see it.
Routine<> RahaAuto::Toottaa() {
    while (!Camera::Main()->Seen().Contains(Object().Position().XY())) co_await NextFrame();
    MusicManager::PlaySoundNow("RahaAuto");
}

Routine<> RahaAuto::Heittele() {
    const MoneyCarData& data = *Spawner::Data().passingCarsData->moneyCarData;
    while (true) {
        const float x = Object().Position().x;
        if (heittorajatX.IsInRange(x) && OhikulkijatControl::IsInReach(x)) {
            HeitaRahaa(BoolFromChance(data.throwDiamondProbability)    ? RewardType::diamonds
                       : BoolFromChance(data.throwMoneyBagProbability) ? RewardType::rahasakki
                                                                       : RewardType::coins);
        }
        co_await Seconds(data.throwInterval.RandomValue());
    }
}

void RahaAuto::HeitaRahaa(RewardType rewardType) {
    Spawner::HeitaLahistolle({rewardType, 1}, rahanheittokohta->Position().XY(), Object().Position().x);
}

void RahaAuto::OnRahaAutoPaadyssa() {
    Spawner::OnRahaAutoPaadyssa(*this);
    World::Destroy(&Object());
}
