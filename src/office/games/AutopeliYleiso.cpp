#include "office/games/AutopeliYleiso.h"

#include "engine/data/Define.h"
#include "engine/objects/Time.h"
#include "foundation/numbers/Numbers.h"
#include "sound/MusicManager.h"

DEFINE_COMPONENT(AutopeliYleiso)

namespace {

constexpr const char* CHEER = "YleisoCheer";
constexpr float MURMUR = 0.15f, CALM_PITCH = 1.1f;

Ref<AudioSource> CheerSource() {
    AClipObj* cheer = MusicManager::Instance()->HaeAClipObj(CHEER);
    return cheer ? cheer->aSource : nullptr;
}

}  // namespace

void AutopeliYleiso::OnStart() {
    Ref<AudioSource> source = CheerSource();
    if (!source) return;
    source->SetVolume(MURMUR);
    source->SetPitch(1);
    MusicManager::Instance()->PlaySoundLoop(CHEER);
}

void AutopeliYleiso::OnUpdate() {
    if (innostus == 0) return;
    Ref<AudioSource> source = CheerSource();
    if (!source || (innostus < 0 && source->Pitch() <= CALM_PITCH)) return;
    source->SetPitch(source->Pitch() + 0.055f * innostus * Time::Delta());
    source->SetVolume(Clamp01(source->Volume() + 0.23f * innostus * Time::Delta()));
}

void AutopeliYleiso::OnDestroy() {
    if (MusicManager::HasInstance()) MusicManager::Instance()->StopSound(CHEER);
}
