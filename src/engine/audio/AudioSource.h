#pragma once

#include "engine/audio/Voice.h"
#include "engine/data/Asset.h"
#include "engine/data/ClassInfo.h"
#include "engine/objects/Component.h"

// Sounds that belong to an object: one clip that can be steered while it plays, and any number of short ones over it.
// They end when the object is hidden.
class AudioSource : public Component {
public:
    Asset<AudioClip> Clip() const { return clip; }
    // Takes effect with the next `Play`.
    void SetClip(Asset<AudioClip> newClip) { clip = newClip; }

    // From the beginning, also if it is playing already.
    void Play();
    // Goes on over what plays, and keeps the pitch it starts with.
    void PlayOneShot(Asset<AudioClip> shot);
    void Stop();
    void Pause();
    void Resume();
    // Whether the clip plays; while paused it doesn't.
    bool IsPlaying() const { return voice && voice->IsPlaying() && !paused; }

    // In seconds of the clip.
    double Position() const { return voice ? voice->Current().position : 0; }
    void SetPosition(double seconds);
    float Volume() const { return volume; }
    void SetVolume(float newVolume);
    float Pitch() const { return pitch; }
    void SetPitch(float newPitch);
    bool Loop() const { return loop; }
    void SetLoop(bool newLoop);
    // Muted sounds go on unheard.
    bool Muted() const { return muted; }
    void SetMuted(bool newMuted);

    void OnEnable() override;
    void OnDisable() override { Stop(); }

private:
    void ApplyVolume();

    Asset<AudioClip> clip;
    float volume = 1, pitch = 1;
    bool loop = false, muted = false, playWhenShown = false;
    bool paused = false;
    std::shared_ptr<Voice> voice;
    std::vector<std::shared_ptr<Voice>> shots;
    FIELDS(clip, volume, pitch, loop, muted, playWhenShown)
    METHODS(Play, PlayOneShot, Stop, Pause, Resume, SetMuted)
    COMPONENT(AudioSource, Component)
};
