#pragma once

#include <vector>

#include "core/InitPCComponent.h"

class Animaatio;
class Text;

// For how long upgrades still buy themselves, among what runs under the level. It jumps whenever they do.
class AutobuyTimerUI : public InitPCComponent {
public:
    void Init() override;

private:
    void Refresh();
    void OnAutobuyTick();

    Ref<Text> autobuyTimeLeft;
    std::vector<Ref<Animaatio>> OnAutobuyTickAnims;
    FIELDS(autobuyTimeLeft, OnAutobuyTickAnims)
    COMPONENT(AutobuyTimerUI, InitPCComponent)
};
