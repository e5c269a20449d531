#include "ui/CoinSplash.h"

#include "core/DataControl.h"
#include "core/SharedSaveData.h"
#include "engine/numbers/BigDouble.h"

void CoinSplash::Aloita(const RewardHolder& reward, Vector2) {
    UNBUILT;
    if (reward.tyyppi == RewardType::diamonds) {
        DataControl::SharedSave()->diamonds += static_cast<int>(reward.maara.ToDouble());
    }
}
