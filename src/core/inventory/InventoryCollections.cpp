// Things of which the player has one each: cards, and looks for his miners and his office.

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "economy/UpgradeControl.h"
#include "economy/powerups/PowerupControl.h"
#include "economy/powerups/PowerupData.h"
#include "engine/app/Log.h"
#include "foundation/Lists.h"
#include "foundation/Numbers.h"
#include "mine/Kaivos.h"
#include "mine/data/MineShopData.h"
#include "mine/world/TyoukkoControl.h"
#include "progression/BrainsUpgradeData.h"
#include "tasks/TaskController.h"

int Inventory::GetCardCount(int ID) const {
    return SaveData().GetCard(ID).amount;
}

void Inventory::AddCard(int ID, int count) {
    UNBUILT;             // levels, badges, and what the tutorial says to the first card
    if (ID < 0) return;  // one was drawn where none can be found yet
    int& amount = SaveData().GetCard(ID).amount;
    amount = SaturatedSum(amount, count);
    OnCardsChanged();
    TaskController::Instance()->TaskPiste(TaskTyyppi::collectCards, count);
}

void Inventory::AddRandomRarityCard(Rarity, int) {
    UNBUILT;
}

void Inventory::CheckIfNewCardToBeFound() {
    UNBUILT;
}

int Inventory::ToimistotuoteCount(const std::string& id) const {
    auto product = toimistotiedosto->toimistotuotteet.find(id);
    return product == toimistotiedosto->toimistotuotteet.end() ? 0 : product->second;
}

void Inventory::AddToimistotuote(const std::string& id) {
    toimistotiedosto->toimistotuotteet.try_emplace(id, 1);
}

bool Inventory::OmistetaanSkin(const std::string& ID) const {
    return IndexOf(toimistotiedosto->autominerSkins, ID, -1) >= 0;
}

void Inventory::AddAutominerSkin(const std::string& id) {
    if (!OmistetaanSkin(id)) toimistotiedosto->autominerSkins.push_back(id);
}

const AutominerSkin& Inventory::HaeValittuSkin(AutominerName miner) const {
    const auto& miners = DataControl::MineShopData().autominerhahmot;
    auto setup = std::ranges::find(miners, miner, &AutominerinHahmoSetup::autominer);
    if (setup == miners.end() || setup->skins.empty()) {
        Log::Error("Miner {} does not have any skins", EnumName(miner));
        return DefaultOf<AutominerSkin>();
    }
    auto choice = toimistotiedosto->skinsValinnat.find(miner);
    if (choice == toimistotiedosto->skinsValinnat.end()) return setup->skins.front();
    auto skin = std::ranges::find(setup->skins, choice->second, &AutominerSkin::ID);
    return skin == setup->skins.end() ? setup->skins.front() : *skin;
}

void Inventory::ValitseSkin(AutominerName hahmo, const std::string& ID) {
    toimistotiedosto->skinsValinnat[hahmo] = ID;
    AsetaSkin(HaeValittuSkin(hahmo));
}

void Inventory::NoteMiner(AutominerName miner) {
    constexpr int isNew = 1;
    if (!PeliControl::IsEvent) toimistotiedosto->minerKatsottuTilat.try_emplace(miner, isNew);
}

void Inventory::AsetaSkin(const AutominerSkin& skin) {
    if (Ref<TyoukkoControl> miners = DataControl::Kaivos().tyoukkoControl) miners->AsetaMinerSkin(skin, true);
}

void Inventory::AddPowerup(PowerupTyyppi tyyppi) {
    const PowerupData& data = *PowerupControl::HaeTyypinPowerudata(tyyppi);
    PowerupControl::Instance()->StartPowerup(data, data.TotalDuration(false));
}

void Inventory::AddGalaxyBrainsUpgrade(const BrainsUpgradeData& data) {
    if (IndexOf(brainsUpgrades, &data, -1) >= 0) {
        Log::Error("Tried to add a duplicate brain upgrade: {} ({})", data.ID, data.nimi.Value());
        return;
    }
    brainsUpgrades.push_back(&data);
    BrainsFile().brainsUpgrades.push_back(data.ID);
    UpgradeControl::Instance()->LisaaBrainsUpgadeEtu(data, false);
}

void Inventory::AddGalaxyMilestone(const GalaxyMilestoneData& data) {
    galaxyMilestones.push_back(&data);
    MilestonesFile().avatutMilestonet.push_back(data.ID);
    UpgradeControl::Instance()->PaivitaGalaxyMilestoneEdut();
}
