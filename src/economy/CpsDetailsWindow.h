#pragma once

#include "ui/CustomWindow.h"

class Text;

// Where the income comes from: what miners and taps do, how often luck helps them, and what galaxy brains add. The
// player's coins open it.
class CpsDetailsWindow : public CustomWindow {
public:
    void Init() override;

private:
    void Refresh();

    Ref<Text> cpsText, autominerDamage, tapDamage, tapDamageCriticalChance, minerCriticalChance, brainsProfit;
    Ref<GameObject> minerCriticalObjs;  // there are cards for it
    Ref<GameObject> brainsObjs;         // for those who have any
    FIELDS(cpsText, autominerDamage, tapDamage, tapDamageCriticalChance, minerCriticalChance, brainsProfit,
           minerCriticalObjs, brainsObjs)
    COMPONENT(CpsDetailsWindow, CustomWindow)
};
