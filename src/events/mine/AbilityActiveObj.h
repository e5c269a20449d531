#pragma once

#include "core/InitPCComponent.h"
#include "events/mine/AbilityType.h"

// Something in the street or on the screen that is only there while an ability works.
class AbilityActiveObj : public InitPCComponent {
public:
    void Init() override;

private:
    void OnAbilityActiveChange(AbilityType changed, bool active);

    AbilityType type = AbilityType::multiOreChance;
    FIELDS(type)
    COMPONENT(AbilityActiveObj, InitPCComponent)
};
