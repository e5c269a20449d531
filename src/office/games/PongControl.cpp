#include "office/games/PongControl.h"

#include <algorithm>

#include "engine/data/Define.h"
#include "engine/objects/Time.h"
#include "engine/render/Camera.h"
#include "office/games/PongKiekko.h"
#include "office/games/PongMaila.h"
#include "sound/MusicManager.h"

DEFINE_COMPONENT(PongControl)

namespace {
// In a longer one the puck could pass through a paddle.
constexpr float LONGEST_STEP = 1.0f / 60;
// Half of the court with its edge.
constexpr Vector2 COURT{5.4f, 9.6f};
}  // namespace

void PongControl::OnStart() {
    MusicManager::Instance()->Init(false);
    kiekko->Setup(*this);
    pelaaja->Setup(*this);
    ai->Setup(*this);
    pelaaja->DrawPowerup();
}

void PongControl::ShowCourt() {
    const Vector2 screen = kamera->ScreenArea().Size();
    kamera->halfHeight = std::max(COURT.y, COURT.x * screen.y / screen.x);
}

void PongControl::OnUpdate() {
    ShowCourt();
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
