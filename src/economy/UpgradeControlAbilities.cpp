// What an event's player calls for a while: an ability works for its time, and cools down before it can be called
// again.

#include <algorithm>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/SaveS.h"
#include "economy/UpgradeControl.h"
#include "engine/app/Log.h"
#include "events/AbilityData.h"
#include "events/EventData.h"
#include "mine/Kaivos.h"
#include "ui/MusicManager.h"
#include "world/Spawner.h"

namespace {

constexpr const char* ABILTIES_SAVE_FILE = "Abilities";

const AbilitiesData& Data() {
    return *DataControl::ActiveEventData().abilities;
}

bool HasAbility(const std::vector<Ability>& abilities, AbilityType type) {
    return std::ranges::find(abilities, type, &Ability::type) != abilities.end();
}

void RemoveAbility(std::vector<Ability>& abilities, AbilityType type) {
    std::erase_if(abilities, [type](const Ability& ability) { return ability.type == type; });
}

std::vector<AbilitySaveData> SavedAbilities(const std::vector<Ability>& abilities) {
    std::vector<AbilitySaveData> saved;
    for (const Ability& ability : abilities) saved.push_back({ability.type, ability.timer->TimeLeft()});
    return saved;
}

}  // namespace

// -- which ones --

bool UpgradeControl::IsAbilityActive(AbilityType type) const {
    return HasAbility(ActiveAbilities, type);
}

bool UpgradeControl::IsAbilityCoolingDown(AbilityType type) const {
    return HasAbility(CooldownAbilites, type);
}

bool UpgradeControl::IsAbilityUnlocked(AbilityType type) {
    return Data().GetAbility(type).IsUnlocked();
}

bool UpgradeControl::IsAnyAbilityReady() const {
    const auto unlocked = std::ranges::count_if(Data().abilities, &AbilityData::IsUnlocked);
    return unlocked > std::ssize(ActiveAbilities) + std::ssize(CooldownAbilites);
}

float UpgradeControl::AbilityOreChance() const {
    return Data().GetAbility(AbilityType::multiOreChance).probability;
}

// -- calling one --

void UpgradeControl::StartAbility(AbilityType type) {
    if (IsAbilityActive(type)) {
        Log::Warning("Special ability {} is already active!", EnumName(type));
        return;
    }
    if (auto cooling = std::ranges::find(CooldownAbilites, type, &Ability::type); cooling != CooldownAbilites.end()) {
        Log::Warning("Special ability {} is cooling down! {}", EnumName(type), cooling->timer->FormatTime());
        return;
    }
    const AbilityData& data = Data().GetAbility(type);
    if (data.isImmediate) {
        // It cools down from now on, and what it gives comes last.
        OnAbilityFinish(type);
    } else {
        auto timer = Timer::Start(data.duration, {Ref<Entity>(this), [this, type] { OnAbilityFinish(type); }});
        timer->autoPassTime = timer->timewarpIgnore = timer->videoAdsIgnore = true;
        ActiveAbilities.push_back({type, timer});
    }
    SetAbility(type, true);
    OnAbilityStateChange(type);
    MusicManager::Instance()->PlaySound(data.customSfx.empty() ? "BoostAktivointi" : data.customSfx);
}

void UpgradeControl::SetAbility(AbilityType type, bool active) {
    const AbilityData& data = Data().GetAbility(type);
    const float value = active ? data.boostedValue : data.defaultValue;
    const int count = static_cast<int>(value);
    switch (type) {
        case AbilityType::multiOreChance:
            AbilityOreMultiplier = value;
            break;
        case AbilityType::minerSpeed:
            AbilityMinerSpeed = value;
            break;
        case AbilityType::freeMineshopPurchases:
            if (active) FreePurchasesAbility.GeneratePurchases(count);
            break;
        case AbilityType::pickaxeLoadSpeed:
            AbilityPickaxeLoadSpeed = value;
            break;
        case AbilityType::goldDroneSwarm:
            AbilityGoldDroneRate = value;
            if (active) Spawner::StartGoldDroneSwarm(data.duration);
            break;
        case AbilityType::earthquake:
            if (active) EarthquakeAbility.ActivateEarthquake(count);
            break;
        case AbilityType::randomMinerDmg:
            RandomMinerAbility.SetAbility(active, value);
            break;
        case AbilityType::megaDrill:
            DataControl::Kaivos().SetDrillAbility(active);
            break;
        case AbilityType::explosivePickaxes:
            if (active) ExplosivePickaxesAbility.SetExplosivePickaxes(count);
            break;
    }
    OnAbilityActiveChange(type, active);
}

void UpgradeControl::OnAbilityFinish(AbilityType type) {
    SetAbility(type, false);
    RemoveAbility(ActiveAbilities, type);
    StartAbilityCooldown(type, Data().GetAbility(type).cooldown);
}

void UpgradeControl::StartAbilityCooldown(AbilityType type, double seconds) {
    auto timer = Timer::Start(seconds, {Ref<Entity>(this), [this, type] { OnAbilityCooldownFinish(type); }});
    timer->autoPassTime = true;
    CooldownAbilites.push_back({type, timer});
    OnAbilityStateChange(type);
}

void UpgradeControl::OnAbilityCooldownFinish(AbilityType type) {
    RemoveAbility(CooldownAbilites, type);
    OnAbilityStateChange(type);
}

// -- saving --

void UpgradeControl::SaveAbilities() const {
    if (!PeliControl::IsEvent) return;
    auto save = SaveS::GetFile<AbilitiesSaveData>(ABILTIES_SAVE_FILE);
    save->activeAbilities = SavedAbilities(ActiveAbilities);
    save->cooldownAbilities = SavedAbilities(CooldownAbilites);
    save->FreePurchases = FreePurchasesAbility.FreePurchases;
    save->earthquakeOresLeft = EarthquakeAbility.OresLeft();
}

// What was active when he left is over, and cools down.
void UpgradeControl::LoadAbilities() {
    if (!PeliControl::IsEvent) return;
    auto save = SaveS::GetFile<AbilitiesSaveData>(ABILTIES_SAVE_FILE);
    for (const AbilitySaveData& active : save->activeAbilities) {
        StartAbilityCooldown(active.type, Data().GetAbility(active.type).cooldown);
    }
    for (const AbilitySaveData& cooling : save->cooldownAbilities) StartAbilityCooldown(cooling.type, cooling.timeLeft);
    FreePurchasesAbility.FreePurchases = save->FreePurchases;
    EarthquakeAbility.InitWithOres(save->earthquakeOresLeft);
}
