#pragma once

#include "foundation/OnlyInScene.h"
#include "foundation/Unbuilt.h"

class Boss;
class OreStats;

// What stands on the screen over the ore: its name, its level or rarity and how much of it is left; or the same of a
// boss. The mine tells it, and also runs where there is no screen.
class KaivosWorldUI : public OnlyInScene<KaivosWorldUI> {
public:
    // An ore has landed.
    static void AsetaBlockTiedot(const OreStats& /*stats*/, int /*level*/) { UNBUILT; }
    // It was hit.
    static void SetOreProgressUI(const OreStats& /*stats*/) { UNBUILT; }
    // It broke; the next one isn't there yet.
    static void OnOreMined() { UNBUILT; }

    static void SetBossUI(bool /*isBossLevel*/, bool /*isBossSpawned*/) { UNBUILT; }
    // Shows a boss until he falls or his time is over.
    static void InitBoss(Boss& /*boss*/) { UNBUILT; }

    // Something else taps the ore for the player.
    static void AsetaAutotapPanel(bool /*paalla*/) { UNBUILT; }

    COMPONENT(KaivosWorldUI, Component)
};
