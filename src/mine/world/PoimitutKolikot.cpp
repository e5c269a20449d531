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
    std::string text = "+" + Format(sum, 1, 1000);
    if (shownMultiplier > 1) {
        text += "<size=85%> " + FormatWithColorcode("(x" + Format(shownMultiplier, 2) + ")", "E88B4D");
    }
    UIControl::Instance()->SpawnTeksti(text, "CoinsPoimittu", places / static_cast<float>(count) + Vector2{0, 2});
    sum = 0;
    places = {};
    count = 0;
    shownMultiplier = 1;
}
