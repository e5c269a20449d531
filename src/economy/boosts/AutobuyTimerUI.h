#pragma once

#include <vector>

#include "core/InitPCComponent.h"

class Animaatio;
class Countdown;
class FadeAnimaatio;

// For how long upgrades still buy themselves, among what runs under the level. It jumps whenever they do.
class AutobuyTimerUI : public InitPCComponent {
public:
    void Init() override;

private:
    void Refresh();
    void OnAutobuyTick();

    Ref<Countdown> autobuyTimeLeft;
    std::vector<Ref<Animaatio>> OnAutobuyTickAnims;
    Ref<FadeAnimaatio> fadeAnim;
    FIELDS(autobuyTimeLeft, OnAutobuyTickAnims, fadeAnim)
    COMPONENT(AutobuyTimerUI, InitPCComponent)
};
