#include "mine/LevelContentCap.h"

#include <algorithm>
#include <limits>

#include "core/DataControl.h"
#include "mine/Kaivos.h"

LevelContentCap::LevelContentCap(double pohja, float multiplier, int maxLvl, int initLvl, double initXp,
                                 bool xpOverflow)
    : LevelContent(pohja, multiplier, maxLvl, initLvl, initXp), xpOverflow(xpOverflow) {}

LevelContentCap::LevelContentCap(std::vector<double> uusiTable, int initLvl, double initXp, bool xpOverflow)
    : LevelContent(std::move(uusiTable), initLvl, initXp), xpOverflow(xpOverflow) {}

void LevelContentCap::AddXP(double xp) {
    // A level that takes nothing still waits for the least bit of experience.
    double oneLevel = XPTillNextLevel() + std::numeric_limits<float>::denorm_min();
    LevelContent::AddXP(std::clamp(xp, 0.0, xpOverflow ? std::numeric_limits<double>::max() : oneLevel));
}

LevelContentCapKaivos::LevelContentCapKaivos(std::vector<double> uusiTable, int initLvl, double initXp)
    : LevelContentCap(std::move(uusiTable), initLvl, initXp, true) {}

LevelContentCapKaivos::LevelContentCapKaivos(double pohja, float multiplier, int maxLvl, int initLvl, double initXp)
    : LevelContentCap(pohja, multiplier, maxLvl, initLvl, initXp, true) {}

void LevelContentCapKaivos::AddXP(double xp, bool allowFrozenXp) {
    const Kaivos& kaivos = DataControl::Kaivos();
    if ((kaivos.IsFrozen() && !allowFrozenXp) || kaivos.IsBossLevelActive) return;
    LevelContentCap::AddXP(xp);
}
