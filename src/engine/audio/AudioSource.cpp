#include "engine/audio/AudioSource.h"

#include "engine/audio/Audio.h"
#include "engine/data/Define.h"

DEFINE_COMPONENT(AudioSource)

void AudioSource::Play() {
    if (voice) voice->Stop();
    paused = false;
    if (clip) voice = Audio::Play(*clip, {.volume = muted ? 0 : volume, .pitch = pitch, .loop = loop});
}

void AudioSource::PlayOneShot(Asset<AudioClip> shot) {
    std::erase_if(shots, [](const auto& old) { return !old->IsPlaying(); });
    if (shot) shots.push_back(Audio::Play(*shot, {.volume = muted ? 0 : volume, .pitch = pitch}));
}

void AudioSource::Stop() {
    if (voice) voice->Stop();
    for (const auto& shot : shots) shot->Stop();
    shots.clear();
}

void AudioSource::Pause() {
    paused = true;
    if (voice) voice->SetPaused(true);
}

void AudioSource::Resume() {
    paused = false;
    if (voice) voice->SetPaused(false);
}

void AudioSource::SetPosition(double seconds) {
    if (voice) voice->SetPosition(seconds);
}

void AudioSource::SetVolume(float newVolume) {
    volume = newVolume;
    ApplyVolume();
}

void AudioSource::SetPitch(float newPitch) {
    pitch = newPitch;
    if (voice) voice->SetPitch(pitch);
}

void AudioSource::SetLoop(bool newLoop) {
    loop = newLoop;
    if (voice) voice->SetLoop(loop);
}

void AudioSource::SetMuted(bool newMuted) {
    muted = newMuted;
    ApplyVolume();
}

void AudioSource::OnEnable() {
    if (playWhenShown) Play();
}

void AudioSource::ApplyVolume() {
    float heard = muted ? 0 : volume;
    if (voice) voice->SetVolume(heard);
    for (const auto& shot : shots) shot->SetVolume(heard);
}
