#include "sound/ToggleMusic.h"

#include "engine/data/Define.h"
#include "engine/ui/Toggle.h"

DEFINE_COMPONENT(ToggleMusic)

void ToggleMusic::OnCreate() {
    toggle = Get<Toggle>();
    toggle->onChange.Add(this, &ToggleMusic::ToggleAction);
}

void ToggleMusic::OnEnable() {
    toggle->SetOnSilently(!MusicManager::Instance()->IsMuted(soundtype));
}

void ToggleMusic::ToggleAction(bool paalla) {
    MusicManager::Instance()->SetMutedToggle(!paalla, soundtype);
}
