#include "shop/offerwall/OfferwallRewardHandler.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/SharedSaveData.h"
#include "core/inventory/RewardHolder.h"
#include "core/save/SaveS.h"
#include "devtools/CheatConsoleControl.h"
#include "engine/app/Log.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"
#include "ui/ModalWindow.h"
#include "ui/rewards/CoinSplash.h"

DEFINE_COMPONENT(OfferwallRewardHandler)

void OfferwallRewardHandler::StartCheckingForRewards() {
    wall = *Offerwall::current;
    if (!wall) return;
    wall->onBalance.Add(this, &OfferwallRewardHandler::OnBalance);
    wall->onSpent.Add(this, &OfferwallRewardHandler::OnSpent);
    wall->onDismissed.Add(this, &OfferwallRewardHandler::AskForBalance);
    DataControl::PC().OnPeliControlLateInited.Add(this, &OfferwallRewardHandler::AskNowAndThen);
}

void OfferwallRewardHandler::AskNowAndThen() {
    CallLater(&OfferwallRewardHandler::AskForBalance, 0, 60);
}

void OfferwallRewardHandler::AskForBalance() {
    if (rewardAmountInProgress == 0) wall->AskForBalance();
}

void OfferwallRewardHandler::AwardOfferwallCurrency(int amount) {
    if (!wall || !CheatConsoleControl::CheatsEnabled()) return;
    Log::Info("Award success. Balance: {}, name: {}", wall->Award(amount), EnumName(RewardType::diamonds));
    AskForBalance();
}

void OfferwallRewardHandler::OnBalance(int balance) {
    if (balance <= 0 || rewardAmountInProgress > 0) return;
    rewardAmountInProgress = balance;
    std::string text = ReplaceWith(Localization::FromKey("offerwall reward received text"), balance);
    ModalWindow::Show(text, Localization::FromKey("offerwall"), {}, {}, {this, &OfferwallRewardHandler::Collect});
}

void OfferwallRewardHandler::Collect() {
    isSpending = true;
    wall->Spend(rewardAmountInProgress);
}

void OfferwallRewardHandler::OnSpent(bool wasThere) {
    if (!isSpending) return;
    if (wasThere) {
        CoinSplash::Aloita(RewardHolder(RewardType::diamonds, Book()), {0.5f, 0.5f});
        DataControl::PC().SaveNow();  // the wall won't bring them again
        return;
    }
    rewardAmountInProgress = 0;
    isSpending = false;
    Log::Error("The offer wall didn't hand out what the player has earned");
    ModalWindow::Show(Localization::FromKey("generic error 2"));
}

int OfferwallRewardHandler::Book() {
    constexpr const char* GAINED = "offerwall_diamonds_gained";
    const int amount = std::exchange(rewardAmountInProgress, 0);
    isSpending = false;
    SaveS::SetKey(GAINED, SaveS::GetInt(GAINED, 0, SaveFolder::Default) + amount, SaveFolder::Default);
    return amount;
}

// What is being spent at this moment is the player's: nobody else will hear the answer. What he was only told of stays
// on the wall, and is brought again.
void OfferwallRewardHandler::OnDestroy() {
    if (isSpending) DataControl::SharedSave()->diamonds += Book();
}
