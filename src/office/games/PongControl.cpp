#include "office/games/PongControl.h"

#include "engine/data/Define.h"
#include "engine/objects/Time.h"
#include "office/games/PongKiekko.h"
#include "office/games/PongMaila.h"
#include "ui/MusicManager.h"

DEFINE_COMPONENT(PongControl)

namespace {
// In a longer one the puck could pass through a paddle.
constexpr float LONGEST_STEP = 1.0f / 60;
}  // namespace

void PongControl::OnStart() {
    MusicManager::Instance()->Init(false);
    kiekko->Setup(*this);
    pelaaja->Setup(*this);
    ai->Setup(*this);
    pelaaja->DrawPowerup();
}

void PongControl::OnUpdate() {
    pelaaja->CheckMovement();
    for (float left = Time::Delta(); left > 0; left -= LONGEST_STEP) {
        ai->CheckMovement();
        kiekko->UpdatePos(std::min(left, LONGEST_STEP), *pelaaja, *ai);
    }
}

void PongControl::ResetKiekko() {
    kiekko->ResetKiekko(*pelaaja, *ai);
    MusicManager::PlaySoundNow("PongOsuma");
}
