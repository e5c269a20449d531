#include "sound/ButtonPlaySound.h"

#include "engine/data/Define.h"
#include "engine/ui/Control.h"
#include "sound/MusicManager.h"

DEFINE_COMPONENT(ButtonPlaySound)

void ButtonPlaySound::OnPress(const PointerEvent&) {
    if (painettaessa) Play();
}

void ButtonPlaySound::OnClick(const PointerEvent&) {
    if (!painettaessa) Play();
}

void ButtonPlaySound::Play() const {
    Ref<Control> control = Get<Control>();
    if (!control || control->CanBeUsed()) MusicManager::PlaySoundNow(aani);
}
