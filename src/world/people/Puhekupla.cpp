#include "world/people/Puhekupla.h"

#include "engine/data/Define.h"
#include "engine/objects/Time.h"
#include "foundation/Lists.h"
#include "world/CameraControl.h"

DEFINE_COMPONENT(Puhekupla)

namespace {

// On the right half of what the player sees, or would see if he looked there.
bool IsRightOfSpot(float x) {
    Ref<CameraControl> camera = CameraControl::Instance();
    if (!camera || camera->swipePoints.empty()) return false;
    constexpr float halfView = 5.5f;
    const float looksAt = GetSafe(camera->swipePoints, camera->CurrentSwipePoint()).x;
    if (std::abs(looksAt - x) < halfView) return x > looksAt;
    const auto distance = [x](const SwipePointData& spot) { return std::abs(spot.x - x); };
    return x > std::ranges::min(camera->swipePoints, {}, distance).x;
}

}  // namespace

void Puhekupla::Kaynnista(const std::string& teksti, float kesto) {
    if (!Shown()) return;
    puheJono.push_back({teksti, kesto});
    if (puheJono.size() == 1) StartRoutine(PuhuJono());
}

Routine<> Puhekupla::PuhuJono() {
    worldCanvasObj->SetActive(true);
    while (!puheJono.empty()) {
        paateksti->SetText(puheJono.front().paaviesti);
        AsetaPaikat();
        kuplaFadeAnim->FadeIn(0, 1);
        // He may walk on meanwhile.
        for (const double end = Time::Now() + puheJono.front().kesto; Time::Now() < end; AsetaPaikat()) {
            co_await NextFrame();
        }
        kuplaFadeAnim->FadeOut(1, 0);
        co_await Seconds(kuplaFadeAnim->AnimKesto() + 0.1);
        puheJono.pop_front();
    }
    worldCanvasObj->SetActive(false);
}

// Whoever is out of sight says no more.
void Puhekupla::OnDisable() {
    puheJono.clear();
    if (worldCanvasObj) worldCanvasObj->SetActive(false);
}

// It lies below him who speaks, and so is mirrored together with him; its text must never be.
void Puhekupla::AsetaPaikat() {
    const bool isRight = IsRightOfSpot(worldCanvasObj->Position().x);
    const bool isMirrored = parentMainObj && parentMainObj->Scale().x < 0;
    const auto mirror = [](GameObject& object, bool mirrored) {
        const Vector2 scale = object.Scale(), wanted{std::abs(scale.x) * (mirrored ? -1 : 1), scale.y};
        if (scale.x != wanted.x) object.SetScale(wanted);
    };
    mirror(*kuplaTr, isRight != isMirrored);
    mirror(paateksti->Object(), isRight);
}
