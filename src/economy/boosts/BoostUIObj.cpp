#include "economy/boosts/BoostUIObj.h"

#include "animation/FadeAnimaatio.h"
#include "economy/UpgradeControl.h"
#include "economy/boosts/BoostTyyppiData.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/time/Countdown.h"

DEFINE_COMPONENT(BoostUIObj)

void BoostUIObj::Init() {
    UpgradeControl::Instance()->OnCPSChange.Add(this, &BoostUIObj::Refresh);
    Refresh();
}

// The street offers no second one while this runs.
void BoostUIObj::Refresh() {
    const std::vector<YleisBoost>& boosts = UpgradeControl::Instance()->boostit;
    fadeAnim->ShowOrFade(!boosts.empty());
    if (boosts.empty()) return;
    const YleisBoost& boost = boosts.back();
    kuva->SetSprite(boost.Data().kuva);
    kerrointeksti->SetText("x" + Format(boost.Data().etukerroin));
    aikateksti->Follow(boost.timer);
}
