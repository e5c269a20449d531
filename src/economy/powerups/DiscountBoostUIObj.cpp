#include "economy/powerups/DiscountBoostUIObj.h"

#include "economy/powerups/PowerupControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/FormatExtensions.h"

DEFINE_COMPONENT(DiscountBoostUIObj)

void DiscountBoostUIObj::Init() {
    PowerupControl& powerups = *PowerupControl::Instance();
    powerups.OnDiscountboostAloitettu.Add(this, &DiscountBoostUIObj::Refresh);
    powerups.OnDiscountboostLopetettu.Add(this, &DiscountBoostUIObj::Refresh);
    Refresh();
}

void DiscountBoostUIObj::Refresh() {
    const float share = PowerupControl::Instance()->discount;
    discount->SetText("-" + FormatPercentage(share, share > 0.9f ? 1 : 0) + "%");
    Object().SetActive(share > 0);
}
