#include "events/mine/AbilityActiveObj.h"

#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"

DEFINE_COMPONENT(AbilityActiveObj)

void AbilityActiveObj::Init() {
    UpgradeControl::Instance()->OnAbilityActiveChange.Add(this, &AbilityActiveObj::OnAbilityActiveChange);
    Object().SetActive(false);
}

void AbilityActiveObj::OnAbilityActiveChange(AbilityType changed, bool active) {
    if (changed == type) Object().SetActive(active);
}
