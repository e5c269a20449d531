#include "mine/pit/MineshaftWorldUI.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/Unbuilt.h"
#include "mine/Kaivos.h"

DEFINE_COMPONENT(MineshaftWorldUI)

void MineshaftWorldUI::SetBuildingRewardChest(ChestType chest) {
    UNBUILT;  // in an event, its leaderboard is shown here
    auto alias = Inventory::HaeRewardAlias(RewardType::chest, static_cast<int>(chest));
    if (!alias) return;
    buildingUpgradeReward->SetSprite(alias->paakuva);
    buildingUpgradeRewardText->SetText(alias->nimi);
}

void MineshaftWorldUI::OnClaimTierRewardClick() {
    DataControl::Kaivos().UpgradeMineshaftBuilding(true);
}
