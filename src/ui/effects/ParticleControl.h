#pragma once

#include <map>
#include <string>
#include <string_view>

#include "engine/data/Template.h"
#include "foundation/objects/SingletonDestroy.h"

class ParticleSystem;

// An effect that can be played by its name.
struct ParticleSetup {
    std::string nimi;
    Template<ParticleSystem> prefab;
    bool tuhoaLopussa = true;      // ends after animKesto;
    bool varastoiTalteen = false;  // can be found again: for weather, which lasts
    float animKesto = 0;

    FIELDS(nimi, prefab, tuhoaLopussa, varastoiTalteen, animKesto)
};

// Plays the fireworks, dust and weather that assets/data/particles.json lists.
class ParticleControl : public SingletonDestroy<ParticleControl> {
public:
    // An unknown name is logged.
    void Spawn(const std::string& nimi, Vector3 pos);
    const ParticleSetup* HaeSetup(std::string_view nimi) const;

    // -- the effects that are kept under their names --
    Ref<ParticleSystem> HaeParticle(const std::string& nimi) const;
    bool OnkoParticlea(const std::string& nimi) const;
    void PoistaParticleJosLoytyy(const std::string& nimi);
    // Hands over an effect, for it to end in its own time; its name is free again. None if there is none.
    Ref<ParticleSystem> Irrota(const std::string& nimi);

private:
    // A new effect takes the name of an older one, which comes to its end.
    void Varastoi(const std::string& nimi, Ref<ParticleSystem> particle);

    std::map<std::string, Ref<ParticleSystem>> particleObjt;

    METHODS(Spawn, PoistaParticleJosLoytyy)
    COMPONENT(ParticleControl, Component)
};
