#pragma once

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "engine/data/Prototype.h"
#include "mine/LevelContentCap.h"
#include "sound/MusicManager.h"
#include "tests/mine/MinePlayer.h"

// The mine at work, though nobody sees it.
class MineAtWork : public MinePlayer {
protected:
    MineAtWork() {
        pc->SetEnabled(false);
        Prototype::Get("MusicManager").Make(nullptr);
        MusicManager::Instance()->Init(true);
    }

    // On a level's first ore, whatever was before.
    void Start(int level = 1) {
        if (kaivos->level) Renew();
        SaveS::SetKey("KaivosLevel", level);
        SaveS::SetKey("KaivosExp", 0.0);
        Inventory::Stats().maxLevelReached = level;
        Open();
    }
    void Open() {
        inventory->Init();
        Flames(1e30);
        kaivos->Init();
    }
    // Another start with what was saved.
    void Restart() {
        kaivos->SaveData();
        Renew();
        Open();
    }
    // As many as that; 0 freezes the mine where it can freeze.
    void Flames(double count) {
        inventory->ResetFlames();
        inventory->AddFlames(count, true);
    }
    static void Run(double seconds) {
        for (int i = 0; i < seconds * 60; ++i) World::Update(1 / 60.0);
    }
    void WaitForOre() {
        for (int i = 0; i < 600 && !kaivos->IsCurrentOreReadyToMine(); ++i) World::Update(1 / 60.0);
        ASSERT_TRUE(kaivos->IsCurrentOreReadyToMine());
    }
    void BreakOre() {
        WaitForOre();
        kaivos->DealDamage(kaivos->CurrentOreHPLeft(), DamageType::Cheat, -1, false);
    }
    int Level() const { return kaivos->level->Level(); }
    double Xp() const { return kaivos->level->CurrentLevelXP(); }

    void Renew() {
        World::DestroyNow(kaivos);
        kaivos = pc->Object().Add<Kaivos>();
    }
};
