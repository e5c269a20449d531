#include "world/background/EarthquakeBackgroundObj.h"

#include "animation/Animaatio.h"
#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "events/mine/AbilityEarthquake.h"

DEFINE_COMPONENT(EarthquakeBackgroundObj)

void EarthquakeBackgroundObj::Init() {
    AbilityEarthquake& ability = UpgradeControl::Instance()->EarthquakeAbility;
    ability.OnActivate.Add(this, &EarthquakeBackgroundObj::OnActivate);
    ability.OnInactivate.Add(this, &EarthquakeBackgroundObj::OnInactivate);
    SetObjects();
}

void EarthquakeBackgroundObj::SetObjects() {
    Object().SetActive(UpgradeControl::Instance()->EarthquakeAbility.HasOresLeft());
}

void EarthquakeBackgroundObj::OnActivate() {
    if (inactivateAnimation) inactivateAnimation->Nollaa();
    SetObjects();
}

void EarthquakeBackgroundObj::OnInactivate() {
    if (inactivateAnimation) inactivateAnimation->AloitaAlusta();
    SetObjects();
}
