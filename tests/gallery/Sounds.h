#pragma once

#include <string>

#include "engine/audio/AudioSource.h"

// The gallery's music, and the short sounds that answer the player.
class Sounds : public Component {
public:
    // The sound of that name, at the pitch that is set.
    void Play(std::string name);
    void SetPitch(float newPitch);
    void SetVolume(float volume);
    void SetMusic(bool on);

private:
    Ref<AudioSource> effects, music;

    FIELDS(effects, music)
    METHODS(Play, SetPitch, SetVolume, SetMusic)
    COMPONENT(Sounds, Component)
};
