// The ways in to an event's abilities.

#include "economy/UpgradeControl.h"
#include "events/mine/EventAbilities.h"

UpgradeControl::UpgradeControl()
    : abilities(std::make_unique<EventAbilities>(Ref<Entity>(this))),
      ActiveAbilities(abilities->active),
      CooldownAbilites(abilities->cooling),
      OnAbilityActiveChange(abilities->OnActiveChange),
      OnAbilityStateChange(abilities->OnStateChange),
      AbilityOreMultiplier(abilities->oreMultiplier),
      AbilityMinerSpeed(abilities->minerSpeed),
      AbilityPickaxeLoadSpeed(abilities->pickaxeLoadSpeed),
      AbilityGoldDroneRate(abilities->goldDroneRate),
      FreePurchasesAbility(abilities->freePurchases),
      EarthquakeAbility(abilities->earthquake),
      RandomMinerAbility(abilities->randomMiner),
      ExplosivePickaxesAbility(abilities->explosivePickaxes) {}

UpgradeControl::~UpgradeControl() = default;

void UpgradeControl::StartAbility(AbilityType type) {
    abilities->Start(type);
}

bool UpgradeControl::IsAbilityActive(AbilityType type) const {
    return abilities->IsActive(type);
}

bool UpgradeControl::IsAbilityCoolingDown(AbilityType type) const {
    return abilities->IsCoolingDown(type);
}

bool UpgradeControl::IsAbilityUnlocked(AbilityType type) {
    return EventAbilities::IsUnlocked(type);
}

bool UpgradeControl::IsAnyAbilityReady() const {
    return abilities->IsAnyReady();
}

float UpgradeControl::AbilityOreChance() {
    return EventAbilities::OreChance();
}
