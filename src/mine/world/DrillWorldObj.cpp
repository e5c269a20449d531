#include "mine/world/DrillWorldObj.h"

#include "engine/data/Define.h"
#include "foundation/texts/FormatExtensions.h"
#include "ui/UIControl.h"

DEFINE_COMPONENT(DrillWorldObj)

void DrillWorldObj::OnDrillDamage(const BigDouble& damage) {
    UIControl::Instance()->SpawnTeksti(Format(damage, 2), "DrillHit", luvut.RandomValue());
}
