#include "office/games/PongKiekko.h"

#include "engine/data/Define.h"
#include "office/games/PongControl.h"
#include "office/games/PongMaila.h"
#include "sound/MusicManager.h"

DEFINE_COMPONENT(PongKiekko)

namespace {

constexpr float MOST_SIDEWAYS = 10;
constexpr float OUT_OF_SIGHT = 500;

bool IsOutside(float value, const MinMax& limits) {
    return value < limits.min || value > limits.max;
}

}  // namespace

void PongKiekko::Setup(PongControl& control) {
    pongControl = &control;
}

void PongKiekko::UpdatePos(float seconds, PongMaila& pelaaja, PongMaila& ai) {
    SetPos(Object().LocalPosition().XY() + Vector2{velX, velY} * suunta * seconds, pelaaja, ai);
}

void PongKiekko::SetPos(Vector2 pos, PongMaila& pelaaja, PongMaila& ai) {
    if (movementLocked) return;
    if (IsOutside(pos.y, pongControl->YRajat())) return OnOutOfBounds(pos);
    const Vector2 half = Object().Scale() / 2;
    if (const MinMax& walls = pongControl->XRajat(); IsOutside(pos.x, walls)) {
        OnTormaysSivu();
        pos.x = pos.x < walls.min ? walls.min + half.x : walls.max - half.x;
    }
    const Box box{pos - half, pos + half};
    if (box.Overlaps(pelaaja.Bounds())) {
        pos.y = pelaaja.Bounds().max.y + half.y;
        OnTormaysMaila(pelaaja, pos);
    } else if (box.Overlaps(ai.Bounds())) {
        pos.y = ai.Bounds().min.y - half.y;
        OnTormaysMaila(ai, pos);
    }
    Object().SetLocalPosition(Vector3(pos));
}

void PongKiekko::OnTormaysMaila(PongMaila& maila, Vector2 pos) {
    suunta.y = -suunta.y;
    const Box& paddle = maila.Bounds();
    const float hitKohta = (pos.x - paddle.Center().x) / (paddle.Size().x / 2);
    const float side = std::min(std::abs(hitKohta), 1.0f);
    velX = MOST_SIDEWAYS * side;
    maila.CheckPowerupHit(hitKohta);
    MusicManager::Instance()->PlayWithPitch("PongOsuma", 0.8f + 0.2f * side);
}

void PongKiekko::OnOutOfBounds(Vector2 pos) {
    Log::Info("OnKiekko OutOfBounds");
    Log::Info("Voittaja: {}", pos.y > 0 ? "Pelaaja" : "AI");
    Object().SetLocalPosition(Vector2{Object().LocalPosition().x, OUT_OF_SIGHT});
    movementLocked = true;
}

void PongKiekko::ResetKiekko(PongMaila& pelaaja, PongMaila& ai) {
    movementLocked = false;
    velX = 0;
    SetPos(startPos, pelaaja, ai);
}
