#include "tests/gallery/Wallet.h"

#include "engine/data/Define.h"
#include "engine/numbers/Random.h"
#include "engine/objects/Time.h"
#include "engine/objects/World.h"
#include "engine/render/Camera.h"
#include "engine/ui/Canvas.h"

DEFINE_COMPONENT(Wallet)

void Wallet::Collect(BigDouble amount, Vector2 foundAt) {
    Ref<Camera> camera = Camera::Main();
    if (camera && camera->Seen().Contains(foundAt))
        StartRoutine(Fly(Canvas::ScreenToCanvas(camera->WorldToScreen(foundAt)), amount));
    else
        Add(amount);
}

bool Wallet::Pay(const BigDouble& price) {
    if (coins < price) return false;
    Add(-price);
    return true;
}

void Wallet::Add(const BigDouble& amount) {
    coins += amount;
    counter->SetText(BigDouble::Floor(coins).ToString());
    onChange.Raise();
}

Routine<> Wallet::Fly(Vector2 from, BigDouble amount) {
    Ref<GameObject> flying = coin.Make(&Object());
    // A little way off first, then up to the others, faster and faster.
    Vector2 aside = from + Vector2{Random::Range(-90.f, 90.f), Random::Range(20.f, 110.f)};
    for (float share = 0; share < 1; share += Time::Delta() / 0.7f) {
        Vector2 first = from + (aside - from) * share, then = aside + (icon->Position().XY() - aside) * share;
        flying->SetPosition(first + (then - first) * share * share);
        co_await NextFrame();
    }
    World::Destroy(flying);
    Add(amount);
}
