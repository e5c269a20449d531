#include "progression/UnlockPoints.h"

ProgressPoint UnlockPoints::GetProgressPoint(UnlockPoint unlockpoint) const {
    switch (unlockpoint) {
        case UnlockPoint::Shop:
            return shop;
        case UnlockPoint::SkinsShop:
            return skinCustomization;
        case UnlockPoint::Cards:
            return mineshaft;
        case UnlockPoint::Map:
            return map;
        case UnlockPoint::GameEvents:
            return gameEvents;
    }
    return {1, 0};
}
