#include "events/mine/AbilitiesUI.h"

#include "core/DataControl.h"
#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "events/mine/Ability.h"
#include "events/mine/AbilityData.h"
#include "foundation/objects/SceneObjects.h"
#include "foundation/texts/Texts.h"
#include "foundation/time/Countdown.h"
#include "progression/cards/Card.h"
#include "progression/cards/CardSimpleUIObj.h"

DEFINE_COMPONENT(AbilityShopUIObj)
DEFINE_COMPONENT(AbilitiesUI)

namespace {

constexpr Color LOCKED_PICTURE{0.45f, 0.48f, 0.58f, 1};

std::shared_ptr<Timer> TimerOf(const std::vector<Ability>& abilities, AbilityType type) {
    const Ability* ability = FindAbility(abilities, type);
    return ability ? ability->timer : nullptr;
}

}  // namespace

// -- one of them --

void AbilityShopUIObj::Init(const AbilityData& data) {
    type = data.type;
    nameText->SetText(data.displayName.Value());
    description->SetText(data.Description());
    mainImage->SetSprite(data.mainImage);
    const Card* card = data.GetLinkedCard();
    lockedCardUIObj->Object().SetActive(card);
    if (card) {
        unlockedCardImage->SetSprite(card->data.icon);
        lockedCardUIObj->InitCard(*card);
        lockedCardNameText->SetText(card->data.name.Value());
        lockedCardLevelText->SetText(NumberedText("lvl", data.cardLevelNeeded));
    }
    UpgradeControl::Instance()->OnAbilityStateChange.Add(this, [this](AbilityType changed) {
        if (changed == type) Refresh();
    });
}

AbilityShopUIObj::AbilityState AbilityShopUIObj::GetCurrentState() const {
    const UpgradeControl& upgrades = *UpgradeControl::Instance();
    if (upgrades.IsAbilityActive(type)) return AbilityState::active;
    if (upgrades.IsAbilityCoolingDown(type)) return AbilityState::cooldown;
    return upgrades.IsAbilityUnlocked(type) ? AbilityState::ready : AbilityState::locked;
}

void AbilityShopUIObj::Refresh() {
    const UpgradeControl& upgrades = *UpgradeControl::Instance();
    const AbilityData& data = DataControl::AbilitiesData().GetAbility(type);
    const AbilityState state = GetCurrentState();
    SetIndActiveOtherInactive(stateObjs, static_cast<int>(state));
    unlockedObjs->SetActive(data.GetLinkedCard() && state != AbilityState::locked);
    mainImage->tint = state == AbilityState::locked ? LOCKED_PICTURE : Color{};
    activeTimeLeft->Follow(TimerOf(upgrades.ActiveAbilities, type), data.Duration());
    cooldownTimeLeft->Follow(TimerOf(upgrades.CooldownAbilites, type), data.cooldown);
}

void AbilityShopUIObj::OnStartAbilityClick() {
    UpgradeControl& upgrades = *UpgradeControl::Instance();
    if (upgrades.CanStartAbility(type)) upgrades.StartAbility(type);
}

// -- all of them --

void AbilitiesUI::OnEnable() {
    if (abilityObjs.empty()) SpawnAbilityObjs();
    for (const Ref<AbilityShopUIObj>& ability : abilityObjs) ability->Refresh();
}

void AbilitiesUI::SpawnAbilityObjs() {
    for (const AbilityData& data : DataControl::AbilitiesData().abilities) {
        abilityObjs.push_back(abilityPrefab.Make(abilityPrefabParent));
        abilityObjs.back()->Init(data);
        abilityObjs.back()->Object().SetName(std::string(EnumName(data.type)));
    }
}
