#pragma once

#include "engine/objects/Component.h"
#include "sound/MusicManager.h"

class Toggle;

// Makes the switch beside it turn the music, or the sound effects, on and off.
class ToggleMusic : public Component {
public:
    void OnCreate() override;
    void OnEnable() override;

private:
    void ToggleAction(bool paalla);

    SoundTypes soundtype = SoundTypes::music;
    Ref<Toggle> toggle;

    FIELDS(soundtype)
    COMPONENT(ToggleMusic, Component)
};
