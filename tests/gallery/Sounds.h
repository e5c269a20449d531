#pragma once

#include <string>

#include "engine/audio/AudioSource.h"

// The gallery's music, and the short sounds that answer the player.
class Sounds : public Component {
public:
    // The sound of that name, at the pitch that is set.
    void Play(std::string name);
    float Pitch() const { return effects->Pitch(); }
    void SetPitch(float newPitch);
    float Volume() const { return effects->Volume(); }
    void SetVolume(float volume);
    bool PlaysMusic() const { return music->IsPlaying(); }
    void SetMusic(bool on);

private:
    Ref<AudioSource> effects, music;

    FIELDS(effects, music)
    METHODS(Play, SetPitch, SetVolume, SetMusic)
    COMPONENT(Sounds, Component)
};
