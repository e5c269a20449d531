#pragma once

#include "core/inventory/RewardHolder.h"
#include "engine/objects/Component.h"
#include "engine/routines/Routine.h"

class CheatConsolePage;
class CheatConsoleUI;

// What stands in the developers' console, and what its entries do. tools/drive calls the same: "call
// CheatConsole.SetCoins 1e9".
class CheatConsole : public Component {
public:
    // Fills the window, a page every few frames.
    void Init(Ref<CheatConsoleUI> ui);

    // Gives the player something and lets him see it; a negative amount takes it away.
    static void AddReward(const RewardHolder& reward);
    static void AddReward(RewardType type, const BigDouble& amount) { AddReward(RewardHolder(type, amount)); }

private:
    Routine<> AddPages(Ref<CheatConsoleUI> ui);
    COMPONENT(CheatConsole, Component)
};
