#pragma once

#include "core/save/SaveS.h"
#include "economy/UpgradeControl.h"
#include "economy/skills/SkillTreeControl.h"
#include "tests/mine/MinePlayer.h"

// The mine with all that makes its owner richer, though nobody sees it: of the main game, or of an event.
class EconomyAtWork : public MinePlayer {
protected:
    explicit EconomyAtWork(bool isEvent = false) {
        if (isEvent) SaveS::CurrentSaveFolder = SaveFolder::Event;
        PeliControl::IsEvent = isEvent;
        inventory->Init();
        pc->SetEnabled(false);
        hub->Init();
        kaivos->Init();
        SkillTreeControl::Instance()->Init();
        hub->LateInit();
    }
    static void Run(double seconds) {
        for (int i = 0; i < seconds * 10; ++i) World::Update(0.1);
    }

    Ref<UpgradeControl> hub = pc->Object().Add<UpgradeControl>();
};
