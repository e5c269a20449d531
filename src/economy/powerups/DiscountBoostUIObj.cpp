#include "economy/powerups/DiscountBoostUIObj.h"

#include "economy/powerups/PowerupControl.h"
#include "economy/powerups/PowerupData.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"

DEFINE_COMPONENT(DiscountBoostUIObj)

void DiscountBoostUIObj::Init() {
    PowerupControl& powerups = *PowerupControl::Instance();
    powerups.OnDiscountboostAloitettu.Add(this, &DiscountBoostUIObj::Refresh);
    powerups.OnDiscountboostLopetettu.Add(this, &DiscountBoostUIObj::Refresh);
    Refresh();
}

void DiscountBoostUIObj::Refresh() {
    const float share = PowerupControl::Instance()->discount;
    discount->SetText(DiscountText(share));
    Object().SetActive(share > 0);
}
