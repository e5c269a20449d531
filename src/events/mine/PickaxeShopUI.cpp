#include "events/mine/PickaxeShopUI.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "core/inventory/RewardAlias.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "events/mine/MineEventModule.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"
#include "mine/Kaivos.h"
#include "sound/MusicManager.h"
#include "ui/PriceButton.h"
#include "ui/rewards/CoinSplash.h"
#include "ui/rewards/PayOut.h"
#include "ui/rewards/RewardHolderUI.h"

DEFINE_COMPONENT(PickaxeShopUI)

namespace {

MineEventModule& Module() {
    return *DataControl::Kaivos().eventModule;
}

}  // namespace

void PickaxeShopUI::Init() {
    if (!DataControl::Kaivos().eventModule) return;
    const RewardAlias looks = *RewardHolder(RewardType::pickaxe, 1).GetRewardAlias();
    pickaxeImage->SetSprite(looks.extrakuva);
    usualDescription = looks.description;
    DataControl::Inventory().OnPickaxesChanged.Add(this, &PickaxeShopUI::Refresh);
    Refresh();
}

void PickaxeShopUI::Refresh() {
    const PickaxeCoinPurchase* purchase = Module().GetCurrentCoinPurchase();
    const bool isMilestoneReached = Module().IsMilestoneReached();
    claimButton->SetActive(isMilestoneReached);
    purchaseButton->Object().SetActive(purchase && !isMilestoneReached);
    soldOut->SetActive(!purchase && !isMilestoneReached);
    pickaxesAddition->Object().SetActive(purchase);
    const bool hasRoom = isMilestoneReached || Module().HasRoomForPurchase();
    description->SetText(
        hasRoom ? usualDescription
                : ReplaceWith(Localization::FromKey("no room for pickaxes"), MineEventModule::ROOM_FOR_PICKAXES));
    purchaseButton->SetReady(hasRoom);
    if (purchase) {
        purchaseButton->AskCoins(purchase->price);
        pickaxesAddition->SetText("+" + MuotoileLuku(purchase->pickaxes));
    }
    RefreshMilestone();
}

void PickaxeShopUI::RefreshMilestone() {
    const PickaxeMilestone* milestone = Module().GetUnredeemedMilestone();
    milestoneObjs->SetActive(milestone);
    if (!milestone) return;
    const int purchases = Module().PurchasesTowardsMilestone(), needed = milestone->coinPurchasesNeeded;
    milestoneFillImage->SetFill(static_cast<float>(purchases) / needed);
    milestoneProgress->SetText(fmt::format("{}/{}", purchases, needed));
    milestoneReward->Aseta(milestone->completionReward);
    if (milestone->completionReward.maara <= 1) milestoneReward->SetRewardText("");
}

void PickaxeShopUI::OnPurchaseButtonClicked() {
    if (!Module().CanBuy()) return;
    CoinSplash::Aloita(Module().Buy(), CoinSplash::PlaceOf(pickaxeImage->Object()), -1, true);
    MusicManager::PlaySoundNow("Osto_Kassakone");
    Refresh();
}

void PickaxeShopUI::OnClaimMilestoneRewardClicked() {
    if (!Module().IsMilestoneReached() || MustWait({Module().GetUnredeemedMilestone()->completionReward})) return;
    PayOut({Module().ClaimMilestone()}, CoinSplash::PlaceOf(milestoneReward->Object()));
    MusicManager::PlaySoundNow("Reward1");
    Refresh();
}
