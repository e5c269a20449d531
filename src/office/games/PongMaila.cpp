#include "office/games/PongMaila.h"

#include "engine/data/Define.h"
#include "engine/input/Input.h"
#include "engine/numbers/Random.h"
#include "engine/objects/Time.h"
#include "foundation/numbers/EasingEquations.h"
#include "office/games/PongControl.h"
#include "office/games/PongKiekko.h"
#include "sound/MusicManager.h"

DEFINE_COMPONENT(PongMaila)
DEFINE_COMPONENT(PongPelaaja)
DEFINE_COMPONENT(PongAI)

namespace {
constexpr float PADDLE_SPEED = 10;
constexpr float POWERUP_WIDTH = 0.3f, POWERUP_FACTOR = 1.5f, POWERUP_SECONDS = 7;
}  // namespace

void PongMaila::Setup(PongControl& control) {
    pongControl = &control;
    alkuKoko = Object().Scale().x;
    PaivitaBounds();
}

PongControl& PongMaila::Control() const {
    return *pongControl;
}

void PongMaila::PaivitaBounds() {
    const Vector2 middle = Object().LocalPosition().XY(), half = Object().Scale() / 2;
    bounds = {middle - half, middle + half};
}

void PongMaila::SetX(float x) {
    const float half = Object().Scale().x / 2;
    const MinMax& court = Control().XRajat();
    Object().SetLocalPosition(Vector3(std::clamp(x, court.min + half, court.max - half), Object().LocalPosition().y));
    PaivitaBounds();
}

void PongMaila::Skaalaa(float uusiKokoX) {
    Object().SetScale({uusiKokoX, Object().Scale().y});
    PaivitaBounds();
}

void PongPelaaja::CheckMovement() {
    const float direction = float(Input::IsHeld(Key::Right)) - float(Input::IsHeld(Key::Left));
    SetX(Object().LocalPosition().x + direction * PADDLE_SPEED * Time::Delta());
}

void PongAI::CheckMovement() {
    SetX(Control().Kiekko()->Object().LocalPosition().x);
}

// -- power-ups --

bool PongMaila::HasPowerup() const {
    return !powerupPalkit.empty() && powerupPalkit[0]->Active();
}

void PongMaila::ShowPowerup(bool shown) {
    for (const Ref<GameObject>& end : powerupPalkit) end->SetActive(shown);
}

void PongMaila::DrawPowerup() {
    StartRoutine(DrawLater());
}

Routine<> PongMaila::DrawLater() {
    co_await Seconds(Random::Range(3.0f, 20.0f));
    const float left = Random::Range(-0.5f, 0.5f - POWERUP_WIDTH);
    ShowPowerup(true);
    for (std::size_t i = 0; i < powerupPalkit.size(); ++i) {
        GameObject& end = *powerupPalkit[i];
        end.SetLocalPosition(Vector2{left + POWERUP_WIDTH * float(i), end.LocalPosition().y});
    }
}

void PongMaila::CheckPowerupHit(float hitKohta) {
    const float x = hitKohta * 0.5f;
    if (!HasPowerup() || x < powerupPalkit[0]->LocalPosition().x || x > powerupPalkit[1]->LocalPosition().x) return;
    Log::Info("POWERUP!!");
    ShowPowerup(false);
    MusicManager::PlaySoundNow("PongPowerup");
    StartRoutine(Widen());
}

Routine<> PongMaila::Widen() {
    StartRoutine(ScaleTo(Object().Scale().x * POWERUP_FACTOR));
    co_await Seconds(POWERUP_SECONDS);
    StartRoutine(ScaleTo(alkuKoko));
    DrawPowerup();
}

Routine<> PongMaila::ScaleTo(float kokoX) {
    const float start = Object().Scale().x;
    for (float t = 0; t < 1; t += Time::Delta()) {
        Skaalaa(EasingEquations::Linear(t, start, kokoX - start, 1));
        co_await NextFrame();
    }
    Skaalaa(kokoX);
}
