#include "events/mine/EventAbilities.h"

#include <algorithm>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/save/SaveS.h"
#include "engine/app/Log.h"
#include "events/mine/AbilityData.h"
#include "foundation/lists/Lists.h"
#include "mine/Kaivos.h"
#include "sound/MusicManager.h"
#include "world/street/Spawner.h"

namespace {

constexpr const char* ABILTIES_SAVE_FILE = "Abilities";
constexpr int MOST_EARTHQUAKE_ORES = 100000;  // more than a player can call for in an event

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

bool EventAbilities::IsActive(AbilityType type) const {
    return FindAbility(active, type);
}

bool EventAbilities::IsCoolingDown(AbilityType type) const {
    return FindAbility(cooling, type);
}

bool EventAbilities::IsUnlocked(AbilityType type) {
    return DataControl::AbilitiesData().GetAbility(type).IsUnlocked();
}

bool EventAbilities::IsAnyReady() const {
    const auto unlocked = std::ranges::count_if(DataControl::AbilitiesData().abilities, &AbilityData::IsUnlocked);
    return unlocked > std::ssize(active) + std::ssize(cooling);
}

float EventAbilities::OreChance() {
    return DataControl::AbilitiesData().GetAbility(AbilityType::multiOreChance).probability;
}

// -- calling one --

void EventAbilities::Start(AbilityType type) {
    if (IsActive(type)) {
        Log::Warning("Special ability {} is already active!", EnumName(type));
        return;
    }
    if (const Ability* known = FindAbility(cooling, type)) {
        Log::Warning("Special ability {} is cooling down! {}", EnumName(type), known->timer->FormatTime());
        return;
    }
    const AbilityData& data = DataControl::AbilitiesData().GetAbility(type);
    if (data.isImmediate) {
        // It cools down from now on, and what it gives comes last.
        OnFinish(type);
    } else {
        auto timer = Timer::Start(data.duration, {owner, [this, type] { OnFinish(type); }});
        timer->autoPassTime = timer->timewarpIgnore = timer->videoAdsIgnore = true;
        active.push_back({type, timer});
    }
    Set(type, true);
    OnStateChange(type);
    MusicManager::PlaySoundNow(data.customSfx.empty() ? "BoostAktivointi" : data.customSfx);
}

void EventAbilities::Set(AbilityType type, bool isActive) {
    const AbilityData& data = DataControl::AbilitiesData().GetAbility(type);
    const float value = isActive ? data.boostedValue : data.defaultValue;
    const int count = static_cast<int>(value);
    switch (type) {
        case AbilityType::multiOreChance:
            oreMultiplier = value;
            break;
        case AbilityType::minerSpeed:
            minerSpeed = value;
            break;
        case AbilityType::freeMineshopPurchases:
            if (isActive) freePurchases.GeneratePurchases(count);
            break;
        case AbilityType::pickaxeLoadSpeed:
            pickaxeLoadSpeed = value;
            break;
        case AbilityType::goldDroneSwarm:
            goldDroneRate = value;
            if (isActive) Spawner::StartGoldDroneSwarm(data.duration);
            break;
        case AbilityType::earthquake:
            if (isActive) earthquake.ActivateEarthquake(count);
            break;
        case AbilityType::randomMinerDmg:
            randomMiner.SetAbility(isActive, value);
            break;
        case AbilityType::megaDrill:
            DataControl::Kaivos().SetDrillAbility(isActive);
            break;
        case AbilityType::explosivePickaxes:
            if (isActive) explosivePickaxes.SetExplosivePickaxes(count);
            break;
    }
    OnActiveChange(type, isActive);
}

void EventAbilities::OnFinish(AbilityType type) {
    Set(type, false);
    RemoveAbility(active, type);
    CoolDown(type, DataControl::AbilitiesData().GetAbility(type).cooldown);
}

void EventAbilities::CoolDown(AbilityType type, double seconds) {
    auto timer = Timer::Start(seconds, {owner, [this, type] { OnCooldownFinish(type); }});
    timer->autoPassTime = true;
    cooling.push_back({type, timer});
    OnStateChange(type);
}

void EventAbilities::OnCooldownFinish(AbilityType type) {
    RemoveAbility(cooling, type);
    OnStateChange(type);
}

// -- saving --

void EventAbilities::Save() const {
    if (!PeliControl::IsEvent) return;
    auto save = SaveS::GetFile<AbilitiesSaveData>(ABILTIES_SAVE_FILE);
    save->activeAbilities = SavedAbilities(active);
    save->cooldownAbilities = SavedAbilities(cooling);
    save->FreePurchases = freePurchases.Left();
    save->earthquakeOresLeft = earthquake.OresLeft();
}

// What was active when he left is over, and cools down. What the save knows, but this event doesn't, is left out.
void EventAbilities::Load() {
    if (!PeliControl::IsEvent) return;
    auto save = SaveS::GetFile<AbilitiesSaveData>(ABILTIES_SAVE_FILE);
    for (const AbilityData& data : DataControl::AbilitiesData().abilities) {
        if (FindBy(save->activeAbilities, &AbilitySaveData::type, data.type)) {
            CoolDown(data.type, data.cooldown);
        } else if (const AbilitySaveData* saved = FindBy(save->cooldownAbilities, &AbilitySaveData::type, data.type)) {
            CoolDown(data.type, std::clamp<double>(saved->timeLeft, 0, data.cooldown));
        }
        if (data.type == AbilityType::earthquake) {
            earthquake.InitWithOres(std::clamp(save->earthquakeOresLeft, 0, MOST_EARTHQUAKE_ORES));
        }
    }
    freePurchases.SetFreePurchases(save->FreePurchases);
}
