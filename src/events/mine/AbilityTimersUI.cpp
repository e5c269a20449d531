#include "events/mine/AbilityTimersUI.h"

#include <algorithm>
#include <utility>

#include "animation/Animaatio.h"
#include "core/DataControl.h"
#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "engine/ui/GridLayout.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "events/mine/Ability.h"
#include "events/mine/AbilityData.h"
#include "events/mine/AbilityEarthquake.h"
#include "events/mine/AbilityExplosivePickaxes.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/time/Countdown.h"

DEFINE_COMPONENT(AbilityTimerUIObj)
DEFINE_COMPONENT(AbilityTimersUI)

namespace {

// Those that the player has a number of, rather than for a time.
bool IsCounted(AbilityType type) {
    return type == AbilityType::earthquake || type == AbilityType::explosivePickaxes;
}

int AmountLeft(AbilityType type) {
    const UpgradeControl& upgrades = *UpgradeControl::Instance();
    return type == AbilityType::earthquake ? upgrades.EarthquakeAbility.OresLeft()
                                           : upgrades.ExplosivePickaxesAbility.PickaxesLeft();
}

}  // namespace

// -- one of them --

void AbilityTimerUIObj::InitCommon(AbilityType ability) {
    type = ability;
    mainImage->SetSprite(DataControl::AbilitiesData().GetAbility(type).mainImage);
    Object().SetName(std::string(EnumName(type)));
}

void AbilityTimerUIObj::InitTimer(const Ability& ability) {
    InitCommon(ability.type);
    Countdown& countdown = *timeLeft->Get<Countdown>();
    countdown.Follow(ability.timer, DataControl::AbilitiesData().GetAbility(type).Duration());
    countdown.OnOver.Add(this, &AbilityTimerUIObj::Remove);
}

void AbilityTimerUIObj::InitCounter(AbilityType ability) {
    InitCommon(ability);
    UpgradeControl& upgrades = *UpgradeControl::Instance();
    if (type == AbilityType::earthquake) {
        upgrades.EarthquakeAbility.OnOreChange.Add(this, &AbilityTimerUIObj::OnCounterItemChange);
    } else {
        upgrades.ExplosivePickaxesAbility.OnPickaxeUse.Add(this, &AbilityTimerUIObj::OnCounterItemChange);
    }
    OnCounterItemChange();
}

void AbilityTimerUIObj::OnCounterItemChange() {
    const int left = AmountLeft(type);
    timeLeft->SetText("x" + Format(std::max(left, 0)));
    activeBar->SetFill(std::min(left / DataControl::AbilitiesData().GetAbility(type).boostedValue, 1.0f));
    if (left <= 0) Remove();
}

void AbilityTimerUIObj::Remove() {
    if (std::exchange(isRemoved, true)) return;
    removeAnimation->paatyAsetukset.tuhoaObj = true;
    removeAnimation->InitJaAloitaAlusta();
    OnRemove(*this);
}

// -- all of them --

void AbilityTimersUI::Init() {
    UpgradeControl& upgrades = *UpgradeControl::Instance();
    upgrades.OnAbilityActiveChange.Add(this, &AbilityTimersUI::OnAbilityActiveChange);
    // Of an earlier visit.
    if (upgrades.EarthquakeAbility.HasOresLeft()) AddNewCounter(AbilityType::earthquake);
}

void AbilityTimersUI::OnAbilityActiveChange(AbilityType type, bool active) {
    if (!active) return;
    const bool isShown = std::ranges::any_of(uiObjs, [&](const auto& shown) { return shown->Type() == type; });
    if (isShown) return;
    if (IsCounted(type)) {
        AddNewCounter(type);
    } else {
        AddNewTimer(type);
    }
}

void AbilityTimersUI::AddNewTimer(AbilityType type) {
    const Ability* ability = FindAbility(UpgradeControl::Instance()->ActiveAbilities, type);
    // What is done at once takes no time.
    if (ability) AddNew(abilityTimerPrefab).InitTimer(*ability);
}

void AbilityTimersUI::AddNewCounter(AbilityType type) {
    AddNew(abilityCounterPrefab).InitCounter(type);
}

AbilityTimerUIObj& AbilityTimersUI::AddNew(const Template<AbilityTimerUIObj>& prefab) {
    uiObjs.push_back(prefab.Make(&Object()));
    uiObjs.back()->OnRemove.Add(this, [this](AbilityTimerUIObj& removed) {
        std::erase(uiObjs, Ref<AbilityTimerUIObj>(&removed));
        Arrange();
    });
    Arrange();
    return *uiObjs.back();
}

// Where the strip is too short for all of them, it becomes wider.
void AbilityTimersUI::Arrange() {
    const Ref<GridLayout> grid = Get<GridLayout>();
    const int room = std::max(static_cast<int>(Object().RectSize().y / grid->RowHeight()), 1);
    grid->SetColumns(std::max((static_cast<int>(uiObjs.size()) + room - 1) / room, 1));
}
