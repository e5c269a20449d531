// Chests that wait for the player to open them.

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/SaveS.h"
#include "core/inventory/Inventory.h"
#include "engine/app/Log.h"
#include "mine/Kaivos.h"
#include "progression/ChestGenerator.h"
#include "ui/UIControl.h"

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
    SaveS::SetObject(chests, "AvaamattomatChestit");
    if (!DataControl::PC().IsLootboxUIActive() || skipWaitingForPrevious) ChestGenerator::OpenAvailableLootbox();
}

void Inventory::OnChestOtettu(const Chest& chest) {
    if (chest.IsTierChest()) DataControl::Kaivos().OnTierChestFullyClaimed();
    std::erase_if(chests, [&](const Chest& other) { return &other == &chest; });
    SaveS::SetObject(chests, "AvaamattomatChestit");
    if (Ref<UIControl> ui = UIControl::Instance()) ui->OnChestOpeningFinish();
    if (!chests.empty()) ChestGenerator::OpenAvailableLootbox();
}
