#pragma once

#include <vector>

#include "engine/data/Template.h"
#include "events/mine/AbilityType.h"

class CardSimpleUIObj;
class Countdown;
class Image;
class Text;
struct AbilityData;

// One ability on the mine shop's page. It tells which card opens it, lets the player start it, and then counts down.
class AbilityShopUIObj : public Component {
public:
    void Init(const AbilityData& data);
    void Refresh();
    void OnStartAbilityClick();

private:
    enum class AbilityState { locked, ready, active, cooldown };
    AbilityState GetCurrentState() const;

    Ref<Text> nameText, description, lockedCardNameText, lockedCardLevelText;
    Ref<Image> mainImage, unlockedCardImage;
    Ref<CardSimpleUIObj> lockedCardUIObj;
    Ref<Countdown> activeTimeLeft, cooldownTimeLeft;
    std::vector<Ref<GameObject>> stateObjs;  // what is shown in each state only
    Ref<GameObject> unlockedObjs;            // in all but the first
    FIELDS(nameText, description, lockedCardNameText, lockedCardLevelText, mainImage, unlockedCardImage,
           lockedCardUIObj, activeTimeLeft, cooldownTimeLeft, stateObjs, unlockedObjs)

    AbilityType type = AbilityType::multiOreChance;
    METHODS(OnStartAbilityClick)
    COMPONENT(AbilityShopUIObj, Component)
};

// The page of the mine shop with all that an event's player can call for a while.
class AbilitiesUI : public Component {
public:
    void OnEnable() override;

private:
    void SpawnAbilityObjs();

    Template<AbilityShopUIObj> abilityPrefab;
    Ref<GameObject> abilityPrefabParent;
    FIELDS(abilityPrefab, abilityPrefabParent)

    std::vector<Ref<AbilityShopUIObj>> abilityObjs;
    COMPONENT(AbilitiesUI, Component)
};
