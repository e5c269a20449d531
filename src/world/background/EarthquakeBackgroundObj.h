#pragma once

#include "core/InitPCComponent.h"

class Animaatio;

// Shows in the street that the next ores are cracked already, by an earthquake that an event's player has called.
class EarthquakeBackgroundObj : public InitPCComponent {
public:
    void Init() override;
    void OnActivate();
    void OnInactivate();

private:
    // Whether cracked ores are left.
    void SetObjects();

    Ref<Animaatio> inactivateAnimation;

    FIELDS(inactivateAnimation)
    COMPONENT(EarthquakeBackgroundObj, InitPCComponent)
};
