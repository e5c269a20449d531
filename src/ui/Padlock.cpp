#include "ui/Padlock.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "progression/ProgressPoint.h"

bool Padlock::SaysWhen(const ProgressPoint& opens) {
    constexpr int LEVELS_AHEAD = 10;
    return !opens.AtCurrentPlanet() || opens.kaivoslevel <= DataControl::PC().MineLevel() + LEVELS_AHEAD;
}
