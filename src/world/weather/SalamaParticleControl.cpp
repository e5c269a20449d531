#include "world/weather/SalamaParticleControl.h"

#include "animation/Animaatio.h"
#include "engine/data/Define.h"
#include "engine/render/ParticleSystem.h"
#include "foundation/lists/RandomPicks.h"
#include "sound/MusicManager.h"

DEFINE_COMPONENT(SalamaParticleControl)

void SalamaParticleControl::OnStart() {
    StartRoutine(Salamoi());
}

void SalamaParticleControl::AsetaVoimakkuus(float uusiVoimakkuusPr, bool uusiNopeutettuVaihe) {
    voimakkuusPr = uusiVoimakkuusPr;
    nopeutettuVaihe = uusiNopeutettuVaihe;
}

Routine<> SalamaParticleControl::Salamoi() {
    while (true) {
        CheckEmit();
        co_await Seconds(Tauko());
    }
}

void SalamaParticleControl::CheckEmit() {
    ps->Emit(BoolFromChance(0.2f) ? 2 : 1);
    if (valahdys) valahdys->AloitaAlusta();
    MusicManager::PlaySoundNow("Ukkonen1");
}

float SalamaParticleControl::Tauko() const {
    if (BoolFromChance(salamaPeraanTN)) return 0.4f;
    if (!nopeutettuVaihe) return Random::Range(5.0f, 15.0f);
    return Random::Range(0.75f, 1.25f) * std::lerp(maxDelayNopeus, minDelayNopeus, voimakkuusPr);
}
