#pragma once

#include "core/InitPCComponent.h"

class Countdown;

// The button beside the street that opens the season pass. It tells how long the season still lasts, and before its end
// reminds the player of what he hasn't claimed. Events have no season, and no button.
class VipPassButton : public InitPCComponent {
public:
    void Init() override;

private:
    void Refresh();
    void RemindOfEnd();

    Ref<GameObject> button;
    Ref<Countdown> vipPassTimeLeftText;
    FIELDS(button, vipPassTimeLeftText)

    COMPONENT(VipPassButton, InitPCComponent)
};
