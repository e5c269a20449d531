#include "mine/world/PoimitutKolikot.h"

#include "engine/data/Define.h"
#include "foundation/FormatExtensions.h"
#include "ui/UIControl.h"

DEFINE_COMPONENT(PoimitutKolikot)

void PoimitutKolikot::Add(const BigDouble& reward, Vector2 place, float multiplier) {
    sum += reward;
    places = places + place;
    shownMultiplier = std::max(shownMultiplier, multiplier);
    ++count;
}

void PoimitutKolikot::OnLateUpdate() {
    if (count == 0) return;
    UIControl::Instance()->SpawnTeksti(FormatBoostedGain(sum, shownMultiplier), "CoinsPoimittu",
                                       places / static_cast<float>(count) + Vector2{0, 2});
    sum = 0;
    places = {};
    count = 0;
    shownMultiplier = 1;
}
