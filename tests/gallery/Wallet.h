#pragma once

#include "engine/data/Template.h"
#include "engine/numbers/BigDouble.h"
#include "engine/objects/Component.h"
#include "engine/objects/Event.h"
#include "engine/ui/Text.h"

// The player's coins, at the top of the screen. New ones fly there from where they were found.
class Wallet : public Component {
public:
    Event<> onChange;

    const BigDouble& Coins() const { return coins; }
    void Collect(BigDouble amount, Vector2 foundAt);
    // Takes the price out, if there is that much.
    bool Pay(const BigDouble& price);

    void OnStart() override { Add(0); }

private:
    void Add(const BigDouble& amount);
    Routine<void> Fly(Vector2 from, BigDouble amount);

    BigDouble coins;
    Ref<Text> counter;
    Ref<GameObject> icon;  // where coins fly to
    Template<GameObject> coin;

    FIELDS(onChange, coins, counter, icon, coin)
    COMPONENT(Wallet, Component)
};
