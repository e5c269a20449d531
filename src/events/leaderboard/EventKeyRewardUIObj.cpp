#include "events/leaderboard/EventKeyRewardUIObj.h"

#include <string>

#include "core/inventory/RewardHolder.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/objects/SceneObjects.h"

DEFINE_COMPONENT(EventKeyRewardUIObj)

void EventKeyRewardUIObj::Init(const RewardHolder& reward, int newKeyNumber) {
    ItemHolderUI::Init(reward);
    keyNumber = newKeyNumber;
    keyNumberText->SetText(std::to_string(keyNumber));
    for (std::size_t i = 0; i < copies.size(); ++i) {
        copies[i]->Object().SetActive(reward.IsCard() && reward.maara > static_cast<double>(i + 1));
        copies[i]->SetSprite(itemImg->GetSprite());
    }
}

void EventKeyRewardUIObj::UpdateUI(int keys, bool goesOn) {
    SetAllGameObjects(completedUIObjs, keys >= keyNumber);
    SetAllGameObjects(nextUIObjs, goesOn && keys == keyNumber - 1);
    SetAllGameObjects(notCompletedUIObjs, keys < keyNumber);
}
