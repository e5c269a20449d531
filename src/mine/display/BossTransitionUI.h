#pragma once

#include <vector>

#include "foundation/objects/OnlyInScene.h"

class Animaatio;
class ScreenShake;

// The show when a boss comes, is beaten, wins because his time is over, or is left alone by the player.
class BossTransitionUI : public OnlyInScene<BossTransitionUI> {
public:
    static void OnBossStart() { Play(&BossTransitionUI::startAnims); }
    static void OnWin();
    static void OnLost();
    static void OnExit() { Play(&BossTransitionUI::exitAnims); }
    static bool IsOn();

private:
    using Animations = std::vector<Ref<Animaatio>>;
    static void Play(Animations BossTransitionUI::*animations);

    Animations startAnims, exitAnims, loseAnims, winAnims;
    Ref<ScreenShake> winScreenShake;
    FIELDS(startAnims, exitAnims, loseAnims, winAnims, winScreenShake)
    COMPONENT(BossTransitionUI, Component)
};
