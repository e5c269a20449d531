#include "ui/effects/ParticleControl.h"

#include "engine/data/Define.h"
#include "engine/render/ParticleSystem.h"
#include "foundation/lists/Lists.h"

DEFINE_COMPONENT(ParticleControl)

namespace {
struct ParticleData {
    std::vector<ParticleSetup> data;

    FIELDS(data)
};
const DataFile<ParticleData> particleData("particles");
}  // namespace

const ParticleSetup* ParticleControl::HaeSetup(std::string_view nimi) const {
    return FindBy(particleData->data, &ParticleSetup::nimi, nimi);
}

void ParticleControl::Spawn(const std::string& nimi, Vector3 pos) {
    const ParticleSetup* setup = HaeSetup(nimi);
    if (!setup) {
        Log::Error("there is no particle effect \"{}\"", nimi);
        return;
    }
    Ref<ParticleSystem> particle = setup->prefab.Make(&Object());
    particle->Object().SetPosition(pos);
    particle->Play();
    if (setup->tuhoaLopussa) World::Destroy(&particle->Object(), setup->animKesto);
    if (setup->varastoiTalteen) Varastoi(nimi, particle);
}

void ParticleControl::Varastoi(const std::string& nimi, Ref<ParticleSystem> particle) {
    Ref<ParticleSystem>& talteen = particleObjt[nimi];
    if (talteen) {
        Log::Warning("ParticleObjt sisaltavat jo {} particlen, korvattiin vanha talla", nimi);
        talteen->Stop();
        World::Destroy(&talteen->Object(), talteen->life.y);
    }
    talteen = particle;
}

Ref<ParticleSystem> ParticleControl::HaeParticle(const std::string& nimi) const {
    auto found = particleObjt.find(nimi);
    return found == particleObjt.end() ? nullptr : found->second;
}

bool ParticleControl::OnkoParticlea(const std::string& nimi) const {
    return static_cast<bool>(HaeParticle(nimi));
}

void ParticleControl::PoistaParticleJosLoytyy(const std::string& nimi) {
    if (Ref<ParticleSystem> particle = HaeParticle(nimi)) World::DestroyNow(&particle->Object());
    particleObjt.erase(nimi);
}

Ref<ParticleSystem> ParticleControl::Irrota(const std::string& nimi) {
    Ref<ParticleSystem> particle = HaeParticle(nimi);
    particleObjt.erase(nimi);
    return particle;
}
