#pragma once

#include "engine/routines/Routine.h"

class Animaatio;
class ParticleSystem;

// Lightning over the street, the more often the worse the storm is.
class SalamaParticleControl : public Component {
public:
    // From 0 to 1. The slow phase has a flash now and then, whatever the strength.
    void AsetaVoimakkuus(float uusiVoimakkuusPr, bool uusiNopeutettuVaihe);
    void CheckEmit();

    void OnStart() override;

private:
    Routine<> Salamoi();
    float Tauko() const;

    static constexpr float maxDelayNopeus = 2, minDelayNopeus = 0.5f;

    Ref<ParticleSystem> ps;
    Ref<Animaatio> valahdys;      // lights up the whole street
    float salamaPeraanTN = 0.1f;  // how often a second flash follows at once
    FIELDS(ps, valahdys, salamaPeraanTN)

    float voimakkuusPr = 0;
    bool nopeutettuVaihe = false;
    COMPONENT(SalamaParticleControl, Component)
};
