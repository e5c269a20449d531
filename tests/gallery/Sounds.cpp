#include "tests/gallery/Sounds.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(Sounds)

void Sounds::Play(std::string name) {
    effects->PlayOneShot(AudioClip::Find(name));
}

void Sounds::SetPitch(float newPitch) {
    effects->SetPitch(newPitch);
}

void Sounds::SetVolume(float volume) {
    effects->SetVolume(volume);
    music->SetVolume(volume * 0.5f);
}

void Sounds::SetMusic(bool on) {
    if (on)
        music->Play();
    else
        music->Stop();
}
