#include "mine/KaivosMultitouch.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/WindowType.h"
#include "engine/data/Define.h"
#include "mine/Kaivos.h"

DEFINE_COMPONENT(KaivosMultitouch)

void KaivosMultitouch::OnPress(const PointerEvent& pointer) {
    if (vainMainausnakymassa && DataControl::PC().windowState != WindowType::mining) return;
    Kaivos& kaivos = DataControl::Kaivos();
    kaivos.OnMineClicked(pointer.position, false);
    if (!kaivos.UseCheatTap()) return;
    cheatTaps.Stop();
    cheatTaps = StartRoutine(CheatTapLoop(pointer.position));
}

void KaivosMultitouch::OnRelease(const PointerEvent&) {
    cheatTaps.Stop();
}

Routine<> KaivosMultitouch::CheatTapLoop(Vector2 worldHitPos) {
    while (true) {
        co_await Seconds(0.1);
        DataControl::Kaivos().OnMineClicked(worldHitPos, false);
    }
}
