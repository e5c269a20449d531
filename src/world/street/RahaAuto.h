#pragma once

#include "core/inventory/RewardType.h"
#include "engine/routines/Routine.h"
#include "foundation/numbers/MinMax.h"
#include "world/street/OhittavaAutoToiminta.h"

// The money car. Wherever people walk it throws coins about, now and then a whole bag or a diamond, and the player may
// pick up what he can.
class RahaAuto : public OhittavaAutoToiminta {
public:
    void InitJaKaynnistaArvoilla(bool vasToOikealle) override;
    void HeitaRahaa(RewardType rewardType);

private:
    Routine<> Toottaa();
    Routine<> Heittele();
    void OnRahaAutoPaadyssa();

    Ref<GameObject> rahanheittokohta;  // where they come out
    FIELDS(rahanheittokohta)

    MinMax heittorajatX;
    COMPONENT(RahaAuto, OhittavaAutoToiminta)
};
