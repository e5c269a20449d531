// Chests that wait for the player to open them.

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "core/save/SaveS.h"
#include "engine/app/Log.h"
#include "mine/Kaivos.h"
#include "progression/chests/ChestGenerator.h"
#include "tasks/TaskController.h"
#include "ui/UIControl.h"

namespace {

// With its first reward, and saved with it: a closed one may come up again at every start.
void CountOpenedChest() {
    const int opened = ++Inventory::Stats().chestsOpened;
    TaskController& tasks = *TaskController::Instance();
    tasks.TaskPiste(TaskTyyppi::openChests, 1);
    tasks.TaskPiste(TaskTyyppi::openChestsTotal, opened, true);
}

}  // namespace

void Inventory::GenerateAndAddChest(ChestType type, int amount, bool skipWaitingForPrevious) {
    for (; amount > 0; --amount) {
        std::optional<Chest> chest = ChestGenerator::GenerateChestByType(type);
        if (!chest) {
            Log::Error("Failed to generate {} chest", EnumName(type));
            continue;
        }
        chest->skipLine = skipWaitingForPrevious;
        AddChest(std::move(*chest), skipWaitingForPrevious);
    }
}

void Inventory::AddChest(Chest chest, bool skipWaitingForPrevious) {
    chests.push_back(std::move(chest));
    SaveChests();
    if (!DataControl::PC().IsLootboxUIActive() || skipWaitingForPrevious) ChestGenerator::OpenAvailableLootbox();
}

void Inventory::LoadChests() {
    for (Chest& chest : SaveS::InstaDeserializeObject<std::vector<Chest>>(Chest::WAITING_FILE)) {
        const bool isOwed = chest.rewards.empty();
        chest.LeaveOutWhatIsUnknown();
        if (isOwed || !chest.rewards.empty()) chests.push_back(std::move(chest));
    }
}

void Inventory::SaveChests() {
    SaveS::SetObject(std::vector<Chest>(chests.begin(), chests.end()), Chest::WAITING_FILE);
}

// Those that were won before there was anything to put into them get it now.
void Inventory::FillOwedChests() {
    auto isOwed = [](const Chest& chest) { return chest.rewards.empty(); };
    if (std::ranges::none_of(chests, isOwed)) return;
    for (Chest& chest : chests) {
        if (!isOwed(chest)) continue;
        if (std::optional<Chest> filled = ChestGenerator::GenerateChestByType(chest.type)) {
            filled->skipLine = chest.skipLine;
            chest = std::move(*filled);
        } else {
            Log::Error("Failed to fill {} chest", EnumName(chest.type));
        }
    }
    std::erase_if(chests, isOwed);
    SaveChests();
}

RewardHolder Inventory::ClaimNextReward(const Chest& opened) {
    Chest& chest = *std::ranges::find(chests, &opened, [](const Chest& chest) { return &chest; });
    const RewardHolder reward = chest.rewards.at(chest.claimedRewards);
    if (!chest.IsOpeningStarted()) CountOpenedChest();
    ++chest.claimedRewards;
    SaveChests();
    if (reward.tyyppi == RewardType::chest) {
        GenerateAndAddChest(ChestType(reward.alatyyppi), std::clamp(reward.maara.ToInt(), 1, 128), true);
    } else {
        AddReward(reward);
    }
    DataControl::PC().SaveEssentials();
    return reward;
}

void Inventory::OnChestOtettu(const Chest& chest) {
    if (chest.IsTierChest()) DataControl::Kaivos().OnTierChestFullyClaimed();
    std::erase_if(chests, [&](const Chest& other) { return &other == &chest; });
    SaveChests();
    if (Ref<UIControl> ui = UIControl::Instance()) ui->OnChestOpeningFinish();
    if (!chests.empty()) ChestGenerator::OpenAvailableLootbox();
}
