#pragma once

#include "core/InitPCComponent.h"
#include "progression/chests/ChestType.h"

class FreeTile;
class Text;

// The free chest in the shop, or what there is in its place: one for an advertisement, or the time until the next.
class DailyRewardUIObj : public InitPCComponent {
public:
    void Init() override;

    // Shows what is in it.
    void OnObjClick();
    void OnFreeButtonClick();

    void OnLateUpdate() override;

private:
    void Paivita();

    Ref<FreeTile> tile;
    Ref<Text> maarateksti;  // where two wait
    FIELDS(tile, maarateksti)

    // What is shown.
    int waiting = -1;
    bool isForAd = false;
    ChestType type = ChestType::wooden;

    METHODS(OnObjClick)
    COMPONENT(DailyRewardUIObj, InitPCComponent)
};
