#pragma once

#include <vector>

#include "shop/offers/ItemHolderUI.h"

// What one of an event's keys brings, and whether the player has that key.
class EventKeyRewardUIObj : public ItemHolderUI {
public:
    void Init(const RewardHolder& reward, int newKeyNumber);
    // There is a next one as long as the event goes on.
    void UpdateUI(int keys, bool goesOn);

private:
    Ref<Text> keyNumberText;
    std::vector<Ref<Image>> copies;  // behind the picture, for cards that come by the handful
    std::vector<Ref<GameObject>> completedUIObjs, nextUIObjs, notCompletedUIObjs;
    FIELDS(keyNumberText, copies, completedUIObjs, nextUIObjs, notCompletedUIObjs)

    int keyNumber = 0;
    COMPONENT(EventKeyRewardUIObj, ItemHolderUI)
};
