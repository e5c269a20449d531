#include "tests/gallery/Windows.h"

#include "engine/data/Define.h"
#include "engine/input/Input.h"
#include "engine/objects/Time.h"
#include "engine/objects/World.h"
#include "tests/gallery/Sounds.h"

DEFINE_COMPONENT(Windows)

void Windows::Open(Template<CanvasGroup> window) {
    Close();
    shade->SetActive(true);
    open = window.Make(&Object());
    appearing = StartRoutine(Appear(open));
    World::Find<Sounds>()->Play("window-open");
}

void Windows::Close() {
    if (!open) return;
    appearing.Stop();
    shade->SetActive(false);
    StartRoutine(Leave(std::exchange(open, {})));
    World::Find<Sounds>()->Play("window-close");
}

void Windows::OnUpdate() {
    if (Input::IsPressed(Key::Escape)) Close();
}

Routine<> Windows::Appear(Ref<CanvasGroup> window) {
    for (float share = 0; share < 1; share += Time::Delta() / 0.2f) {
        float rest = (1 - share) * (1 - share);
        window->opacity = 1 - rest;
        window->Object().SetScale(1 - rest * 0.2f);
        co_await NextFrame();
    }
    window->opacity = 1;
    window->Object().SetScale(1);
}

Routine<> Windows::Leave(Ref<CanvasGroup> window) {
    window->SetInteractable(false);
    for (float share = 0; share < 1; share += Time::Delta() / 0.12f) {
        window->opacity = 1 - share;
        window->Object().SetScale(1 - share * share * 0.1f);
        co_await NextFrame();
    }
    World::Destroy(&window->Object());
}
