#include "animation/AnimaatioControl.h"

#include <algorithm>

#include "animation/Animaatio.h"
#include "engine/app/Caught.h"
#include "engine/data/Define.h"
#include "engine/objects/Time.h"
#include "foundation/lists/Lists.h"

DEFINE_COMPONENT(AnimaatioControl)

void AnimaatioControl::AddAnim(Animaatio& anim) {
    if (!Contains(animaatiot, &anim)) animaatiot.push_back(&anim);
}

void AnimaatioControl::RemoveAnim(Animaatio& anim) {
    std::erase(animaatiot, &anim);
}

int AnimaatioControl::KaynnissaOlevatAnimaatiot() const {
    return static_cast<int>(std::count_if(animaatiot.begin(), animaatiot.end(),
                                          [](const Animaatio* anim) { return anim->AnimKaynnissa(); }));
}

void AnimaatioControl::OnUpdate() {
    float dt = Time::Delta();
    // An animation may start, hide or destroy others: the list changes under the walk, and is never copied.
    for (std::size_t i = 0; i < animaatiot.size(); ++i) {
        Animaatio& anim = *animaatiot[i];
        try {
            if (anim.AnimKaynnissa()) {
                anim.AddTime(dt);
            } else if (anim.OdotetaankoDelay()) {
                anim.PassDelayTime(dt);
            }
        } catch (const std::exception& error) {
            const Component& component = anim;
            Log::Caught("{}: {} failed: {}", anim.Object().Path(), component.GetClass().name, error.what());
        }
    }
}
