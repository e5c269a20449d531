#pragma once

#include "engine/objects/Component.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Toggle.h"

// The gallery's page of sounds: its controls begin with what is set.
class SoundsPage : public Component {
public:
    void OnCreate() override;

private:
    Ref<Slider> pitch, volume;
    Ref<Toggle> music;

    FIELDS(pitch, volume, music)
    COMPONENT(SoundsPage, Component)
};
