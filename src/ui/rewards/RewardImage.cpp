#include "ui/rewards/RewardImage.h"

#include "core/inventory/RewardAlias.h"
#include "core/inventory/RewardHolder.h"
#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "engine/objects/World.h"
#include "foundation/lists/Lists.h"
#include "foundation/objects/SceneObjects.h"

DEFINE_COMPONENT(RewardWidget)
DEFINE_COMPONENT(RewardImage)

void SetRewardImageOrPrefab(Image& originalImage, const RewardHolderBase& reward, int prefabIndex) {
    const std::optional<RewardAlias> alias = reward.GetRewardAlias();
    if (!alias) return;
    originalImage.SetEnabled(true);
    auto* image = dynamic_cast<RewardImage*>(&originalImage);
    if (image && image->cachedPrefab) World::Destroy(image->cachedPrefab);

    const bool hasWidget = ContainsIndex(alias->prefabUI, prefabIndex) && alias->prefabUI[prefabIndex];
    if (!hasWidget) {
        if (!alias->prefabUI.empty()) {
            Log::Error("{} alias does not contain prefab of index {}! Not using prefab", reward.FullFormat(),
                       prefabIndex);
        }
        originalImage.SetSprite(alias->paakuva);
        return;
    }
    GameObject& widget = SwitchToPrefab(originalImage, Prototype::Get(alias->prefabUI[prefabIndex].Name()));
    if (Ref<RewardWidget> shown = widget.Get<RewardWidget>()) shown->ShowReward(reward);
    if (image) image->cachedPrefab = &widget;
}
