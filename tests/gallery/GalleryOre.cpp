#include "tests/gallery/GalleryOre.h"

#include <fmt/format.h>

#include <cmath>

#include "engine/data/Define.h"
#include "engine/numbers/Random.h"
#include "engine/objects/Time.h"
#include "engine/objects/World.h"
#include "tests/gallery/Sounds.h"
#include "tests/gallery/Wallet.h"

DEFINE_COMPONENT(GalleryOre)

void GalleryOre::OnCreate() {
    place = Object().Position().XY();
    look->SetActive(false);
}

void GalleryOre::OnPress(const PointerEvent&) {
    Hit(1);
}

void GalleryOre::Hit(int blows) {
    if (!IsWhole()) return;
    strength -= blows;
    Vector2 middle = look->Position().XY();
    Vector2 point = middle + Vector2{Random::Range(-0.8f, 0.8f), Random::Range(-0.5f, 0.3f)};
    number.MakeAt(point)->SetText(fmt::format("+{}", blows));
    World::Find<Wallet>()->Collect(blows, point);
    World::Find<Sounds>()->Play(fmt::format("tap-rock-{}", Random::Range(2, 5)));
    splinters->Emit(3);
    squashing.Stop();
    squashing = StartRoutine(Squash());
    ShowStrength();
    if (!IsWhole()) Break();
}

void GalleryOre::Break() {
    look->SetActive(false);
    splinters->Emit(20);
    World::Find<Sounds>()->Play("rock-break");
    for (int i = 0; i < 5; ++i) World::Find<Wallet>()->Collect(5, place);
}

void GalleryOre::Arrive(Vector2 from) {
    strength = fullStrength;
    rock->SetSprite(Next());
    outline->sprite = Next();
    kind = (kind + 1) % kinds.size();
    look->SetActive(true);
    ShowStrength();
    StartRoutine(HopDown(from));
}

Routine<> GalleryOre::HopDown(Vector2 from) {
    for (float share = 0; share < 1; share += Time::Delta() / 0.45f) {
        Vector2 hop{0, 4 * share * (1 - share)};
        look->SetPosition(from + (place - from) * share + hop);
        co_await NextFrame();
    }
    look->SetPosition(place);
    co_await Squash();
}

Routine<> GalleryOre::Squash() {
    for (float share = 0; share < 1; share += Time::Delta() / 0.2f) {
        float wave = std::sin(share * 9.4f) * (1 - share) * 0.1f;
        look->SetScale({1 + wave, 1 - wave});
        co_await NextFrame();
    }
    look->SetScale(1);
}

void GalleryOre::ShowStrength() {
    float left = static_cast<float>(strength) / fullStrength;
    bar->SetFill(left);
    for (std::size_t i = 0; i < cracks.size(); ++i) {
        float from = 1 - (i + 1.f) / (cracks.size() + 1);
        cracks.at(i)->Object().SetActive(left < from);
    }
}
