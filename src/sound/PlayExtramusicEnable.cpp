#include "sound/PlayExtramusicEnable.h"

#include "engine/data/Define.h"
#include "sound/MusicManager.h"

DEFINE_COMPONENT(PlayExtramusicEnable)

void PlayExtramusicEnable::OnEnable() {
    MusicManager::Instance()->PlayExtraMusic(extraMusicNimi, extraMusicPriority);
}

void PlayExtramusicEnable::OnDisable() {
    if (MusicManager::HasInstance()) MusicManager::Instance()->StopExtraMusic(extraMusicNimi);
}
