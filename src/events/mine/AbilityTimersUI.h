#pragma once

#include <functional>
#include <vector>

#include "core/InitPCComponent.h"
#include "engine/data/Template.h"
#include "engine/objects/Event.h"
#include "events/mine/AbilityType.h"

class Animaatio;
class Countdown;
class Image;
class Text;
struct Ability;

// An ability at work, on the main screen: for how long still, or how many times.
class AbilityTimerUIObj : public Component {
public:
    void InitTimer(const Ability& ability);
    void InitCounter(AbilityType ability);

    AbilityType Type() const { return type; }
    Event<AbilityTimerUIObj&> OnRemove;

private:
    void InitCommon(AbilityType ability);
    void OnCounterItemChange();
    void Remove();

    Ref<Text> timeLeft;
    Ref<Image> mainImage, activeBar;
    Ref<Animaatio> removeAnimation;
    FIELDS(timeLeft, mainImage, activeBar, removeAnimation)

    AbilityType type = AbilityType::multiOreChance;
    bool isRemoved = false;
    COMPONENT(AbilityTimerUIObj, Component)
};

// The strip of all abilities that are at work in an event.
class AbilityTimersUI : public InitPCComponent {
public:
    void Init() override;

private:
    void OnAbilityActiveChange(AbilityType type, bool active);
    void AddNewTimer(AbilityType type);
    void AddNewCounter(AbilityType type);
    AbilityTimerUIObj& AddNew(const Template<AbilityTimerUIObj>& prefab);
    void Arrange();

    Template<AbilityTimerUIObj> abilityTimerPrefab, abilityCounterPrefab;
    FIELDS(abilityTimerPrefab, abilityCounterPrefab)

    std::vector<Ref<AbilityTimerUIObj>> uiObjs;
    COMPONENT(AbilityTimersUI, InitPCComponent)
};
