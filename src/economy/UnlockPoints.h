#pragma once

#include "engine/data/Enum.h"
#include "foundation/Unbuilt.h"
#include "progression/ProgressPoint.h"

// The features whose locked buttons tell where they open.
ENUM(UnlockPoint, Shop, SkinsShop, Cards, Map, GameEvents)

// How far the player must have come for each part of the game.
struct UnlockPoints {
    UNBUILT;
    ProgressPoint mineshaft{5, 0}, map{12, 0}, shop{8, 0}, parkingLot{15, 0}, officeView{25, 0},
        skinCustomization{40, 0}, gameEvents{60, 0};

    const ProgressPoint& GetProgressPoint(UnlockPoint unlockpoint) const {
        switch (unlockpoint) {
            case UnlockPoint::Shop:
                return shop;
            case UnlockPoint::SkinsShop:
                return skinCustomization;
            case UnlockPoint::Map:
                return map;
            case UnlockPoint::GameEvents:
                return gameEvents;
            default:
                return mineshaft;
        }
    }
};
